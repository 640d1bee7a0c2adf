namespace Torvik.Ui;

/// <summary>Shows the number of steps that are done as coloured parts.</summary>
public sealed class PartProgressBar : Component
{
    private const float BeatSeconds = .5f;

    /// <summary>Three times to the other colour and back.</summary>
    private const int Beats = 3 * 2;

    public required IReadOnlyList<Graphic> Items { get; init; }
    public Color CompletedColor { get; init; } = new(1, 235 / 255f, 4 / 255f, 1);
    public Color NotCompleteColor { get; init; } = new(.5f, .5f, .5f, 1);

    /// <summary>Sets how many steps there are.</summary>
    public void SetCapacity(int capacity)
    {
        for (var i = 0; i < Items.Count; i++)
            Items[i].GameObject.Active = i < capacity;
    }

    public void SetProgress(int value)
    {
        for (var i = 0; i < Items.Count; i++)
        {
            Tween.KillAll(Items[i]);
            Items[i].Color = i < value ? CompletedColor : NotCompleteColor;
        }
    }

    /// <summary>Lets a step that is still to be done light up a few times.</summary>
    public void Highlight(int index)
    {
        if (index < 0 || index >= Items.Count)
            return;

        var item = Items[index];
        Tween.KillAll(item);
        item.Color = NotCompleteColor;
        item.ColorTo(CompletedColor, BeatSeconds).SetLoops(Beats, LoopType.Yoyo).SetUpdate(isIndependentUpdate: true);
    }
}
