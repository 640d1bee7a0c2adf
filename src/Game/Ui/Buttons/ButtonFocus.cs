namespace Torvik.Ui;

/// <summary>
/// Lets a screen be used without a pointer: arrows, the cross or the stick go from button to button, and a key clicks.
/// Of several open screens the one that opened last has the keys.
/// </summary>
[Order(900)]
public sealed class ButtonFocus : Component
{
    private const float StickThreshold = 0.5f;

    /// <summary>How much a way aside counts against one straight on.</summary>
    private const float Aside = 2.5f;

    /// <summary>What lies further aside than this is not in that direction.</summary>
    private const float Narrowest = 0.35f;

    private static readonly PerGame<List<ButtonFocus>> Open = new(static () => []);

    private readonly InputState _input = InputState.Current;
    private Button? _chosen;
    private Vector2 _stickBefore;

    /// <summary>Drawn round the chosen button. It lies outside any row or column.</summary>
    public required GameObject Frame { get; init; }

    /// <summary>Pressed for "back"; unset, that key does nothing here.</summary>
    public Button? BackButton { get; set; }

    /// <summary>Null until a key is used.</summary>
    public Button? Chosen => _chosen.OrNull();

    protected override void OnEnable()
    {
        Open.Value.Add(this);
        Choose(null);
    }

    protected override void OnDisable() => Open.Value.Remove(this);

    protected override void OnFrame()
    {
        if (Open.Value[^1] != this || _input.IsTyping)
            return;

        if (_input.Pointer.WasPressed || _input.Pointer.Delta.LengthSquared() > 4)
            Choose(null);
        if (ReadStep() is { } step && step != default)
            Choose(FindNext(step));
        else if (IsConfirmed() && Chosen is { } button)
            Press(button);
        else if (_input.WasBackPressed && BackButton.Exists())
            Press(BackButton);
    }

    protected override void OnLateFrame()
    {
        if (Chosen is not { IsUsable: true } button)
        {
            Frame.Active = false;
            return;
        }

        Frame.Active = true;
        Frame.Rect.SizeDelta = button.Rect.Size;
        Frame.Rect.Position = Rect.FromScreen(button.Rect.Middle);
    }

    private void Choose(Button? button)
    {
        _chosen = button;
        Frame.Active = button is not null;
    }

    private static void Press(Button button)
    {
        button.Transform.LocalScale = new Vector3(0.92f);
        button.Transform.ScaleTo(1, 0.16f).SetEase(Ease.OutBack).SetUpdate(isIndependentUpdate: true);
        button.Click();
    }

    private bool IsConfirmed() =>
        _input.Keys.WasPressed(Key.Enter)
        || _input.Keys.WasPressed(Key.Space)
        || _input.Pad.WasPressed(PadButton.South);

    /// <summary>Right and up.</summary>
    private Vector2 ReadStep()
    {
        var step = new Vector2(
            Pressed(Key.Right, PadButton.Right) - Pressed(Key.Left, PadButton.Left),
            Pressed(Key.Up, PadButton.Up) - Pressed(Key.Down, PadButton.Down)
        );
        var stick = _input.ReadStick(Stick.Left);
        if (_stickBefore.Length() < StickThreshold && stick.Length() >= StickThreshold)
            step = MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));
        _stickBefore = stick;
        return step;
    }

    private int Pressed(Key key, PadButton button) =>
        _input.Keys.WasPressed(key) || _input.Pad.WasPressed(button) ? 1 : 0;

    /// <summary>The nearest in that direction; without a chosen one the first of the screen.</summary>
    private Button? FindNext(Vector2 step)
    {
        var best = Chosen;
        var least = float.MaxValue;
        foreach (var button in GetAllInChildren<Button>())
        {
            if (button == Chosen || !button.IsUsable)
                continue;
            if (Chosen is not { } from)
                return button;

            // Pixels count y down.
            var way = (button.Rect.Middle - from.Rect.Middle) * new Vector2(1, -1);
            var along = Vector2.Dot(way, step);
            var aside = (way - along * step).Length();
            var cost = along + Aside * aside;
            if (along > aside * Narrowest && cost < least)
                (best, least) = (button, cost);
        }

        return best;
    }
}
