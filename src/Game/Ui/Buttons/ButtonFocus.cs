using Torvik.Hero.Controls;

namespace Torvik.Ui;

/// <summary>
/// Lets a screen be used without a pointer: arrows, the cross or the stick go from button to button, and a key clicks.
/// Of several open screens the one that opened last has the keys. With a <see cref="UiAnimScalable"/> beside it the screen
/// is open while that shows it, else while its object is active.
/// </summary>
[Order(900)]
public sealed class ButtonFocus : Component
{
    private const float StickThreshold = 0.5f;
    private const string LockReason = "open screens";

    /// <summary>How much a way aside counts against one straight on.</summary>
    private const float Aside = 2.5f;

    /// <summary>What lies further aside than this is not in that direction.</summary>
    private const float Narrowest = 0.35f;

    private static readonly PerGame<List<ButtonFocus>> Open = new(static () => []);

    private readonly InputState _input = InputState.Current;
    private readonly List<Button> _buttons = [];
    private UiAnimScalable? _anim;
    private Button? _chosen;
    private Vector2 _stickBefore;

    /// <summary>Drawn round the chosen button. It lies outside any row or column.</summary>
    public required GameObject Frame { get; init; }

    /// <summary>Pressed for "back"; unset, that key does nothing here.</summary>
    public Button? BackButton { get; set; }

    /// <summary>The player can walk away from the screen: the stick and the letter keys stay the player's.</summary>
    public bool LetsPlayerWalk { get; set; }

    /// <summary>Null until a key is used.</summary>
    public Button? Chosen => _chosen.OrNull();

    private bool HasKeys => Open.Value is [.., var last] && last == this;

    protected override void OnCreate()
    {
        Frame.Transform.Index = int.MaxValue;
        _anim = Get<UiAnimScalable>();
        if (_anim is null)
            return;
        _anim.OnShowAction += Begin;
        _anim.OnHideAction += End;
    }

    protected override void OnDestroy()
    {
        if (_anim is null)
            return;
        _anim.OnShowAction -= Begin;
        _anim.OnHideAction -= End;
    }

    protected override void OnEnable()
    {
        Choose(null);
        if (_anim is null or { IsShown: true })
            Begin();
    }

    protected override void OnDisable() => End();

    protected override void OnFrame()
    {
        if (!HasKeys || _input.IsTyping)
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
        if (!HasKeys || Chosen is not { IsUsable: true } button)
        {
            Frame.Active = false;
            return;
        }

        Frame.Active = true;
        Frame.Rect.SizeDelta = button.Rect.Size;
        // The frame holds on to the middle, the rectangle counts from its pivot.
        Frame.Rect.Position = Rect.FromScreen(button.Rect.Middle) - (new Vector2(0.5f) - Rect.Pivot) * Rect.Size;
    }

    private void Begin()
    {
        if (!IsActive || Open.Value.Contains(this))
            return;
        Open.Value.Add(this);
        Share();
    }

    private void End()
    {
        if (!Open.Value.Remove(this))
            return;
        Choose(null);
        Share();
    }

    /// <summary>What the open screens leave of the keys to the game.</summary>
    private void Share()
    {
        var open = Open.Value;
        _input.IsChoosing = open.Count > 0;
        var locks = MainInput.Current.Player.Map.Locks;
        if (open.TrueForAll(static screen => screen.LetsPlayerWalk))
            locks.Unlock(LockReason);
        else
            locks.Lock(LockReason);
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
        || _input.Keys.WasPressed(Key.KeypadEnter)
        || _input.Keys.WasPressed(Key.Space)
        || _input.Pad.WasPressed(PadButton.South);

    /// <summary>Right and up.</summary>
    private Vector2 ReadStep()
    {
        var step = new Vector2(
            Pressed(Key.Right, PadButton.Right) - Pressed(Key.Left, PadButton.Left),
            Pressed(Key.Up, PadButton.Up) - Pressed(Key.Down, PadButton.Down)
        );
        var stick = LetsPlayerWalk ? default : _input.ReadStick(Stick.Left);
        if (_stickBefore.Length() < StickThreshold && stick.Length() >= StickThreshold)
            step = MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));
        _stickBefore = stick;
        return step;
    }

    private int Pressed(Key key, PadButton button) =>
        _input.Keys.WasPressed(key) || _input.Pad.WasPressed(button) ? 1 : 0;

    /// <summary>The nearest in that direction; without a chosen one the first of the screen that does not close it.</summary>
    private Button? FindNext(Vector2 step)
    {
        _buttons.Clear();
        GameObject.GetAllInChildren(_buttons);
        _buttons.RemoveAll(static button => !button.IsUsable);
        if (Chosen is not { } from)
            return _buttons.Find(button => button != BackButton) ?? _buttons.FirstOrDefault();

        var best = from;
        var least = float.MaxValue;
        foreach (var button in _buttons)
        {
            if (button == from)
                continue;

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
