namespace Orlith.Localization;

/// <summary>What a <see cref="LocalizedLabelController"/> needs of a label. Lengths are the label's own.</summary>
public interface ILocalizedLabel
{
    float MaximumWidth { get; }
    float MaximumHeight { get; }

    /// <summary>The height of a line with its distance to the next.</summary>
    float LineHeight { get; }

    /// <summary>True if texts that are too large are broken into lines and shrunk.</summary>
    bool Resize { get; }

    bool IsActive { get; }

    /// <returns>The width of a text in one line, at its usual size.</returns>
    float Measure(string text);

    /// <param name="scale">The scale of the letters: 1 is their usual size.</param>
    void Show(string text, float scale);
}
