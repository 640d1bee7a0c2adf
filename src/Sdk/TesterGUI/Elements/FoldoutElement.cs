namespace Orlith.TesterGUI;

/// <summary>
/// A heading that opens and shuts what is below it. While it is shut, nothing of that costs anything.
/// </summary>
public sealed class FoldoutElement(string text, bool isMain = false) : GroupElement
{
    private const float Indentation = 12;

    private bool _isOpen;
    private bool _isWanted;

    public string Text { get; set; } = text;

    public bool IsOpen
    {
        get => _isOpen;
        set
        {
            if (_isOpen == value)
                return;
            _isOpen = value;
            Tell(OpenChanged, value);
        }
    }

    /// <summary>Raised whether a tester or code opens or shuts it.</summary>
    public event Action<bool>? OpenChanged;

    /// <summary>Fills the part anew if it is open.</summary>
    public void Refresh()
    {
        if (IsOpen)
            Tell(OpenChanged, true);
    }

    /// <summary>Opens the part and brings it into view.</summary>
    public void Reveal() => _isWanted = IsOpen = true;

    protected override void Paint(IOverlayPainter painter)
    {
        if (_isWanted)
            painter.ScrollHere();
        _isWanted = false;
        IsOpen = painter.Heading(Text, IsOpen, isMain);
        if (!IsOpen)
            return;

        painter.Indent(Indentation);
        PaintChildren(painter);
        if (isMain)
            painter.Skip(6);
        painter.Indent(-Indentation);
    }
}
