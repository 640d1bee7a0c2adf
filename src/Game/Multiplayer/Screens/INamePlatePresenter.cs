namespace Torvik.Multiplayer;

/// <summary>A person with a name over the head.</summary>
public interface INamePlatePresenter
{
    Vector3 Position { get; }

    void Show();

    void Hide();
}
