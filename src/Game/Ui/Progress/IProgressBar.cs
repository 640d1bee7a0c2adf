namespace Torvik.Ui;

public interface IProgressBar
{
    enum Animation
    {
        /// <summary>Sets the value at once.</summary>
        None,

        /// <summary>Moves to the value, from empty to full.</summary>
        Clamped,

        /// <summary>Begins anew at each whole number on the way.</summary>
        Repeat,
    }

    void SetFill(float value, Animation animation, float duration);
}
