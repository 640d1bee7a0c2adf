using Torvik.Items;

namespace Torvik.Ui;

/// <summary>
/// Lets a screen be used without a pointer: arrows, the cross or the stick go from control to control, Tab to the next, and a key
/// clicks. With a <see cref="UiAnimScalable"/> beside it the screen is open while that shows it, else while its object is active.
/// Whoever uses keys finds a control chosen on every screen that opens, and his own choice on one that he comes back to; the pointer
/// takes that away.
/// </summary>
[Order(900)]
public sealed class ButtonFocus : Component, IScreen
{
    private const float StickThreshold = 0.5f;

    /// <summary>Seconds after which a held arrow, cross or stick goes on by itself.</summary>
    private const float SecondsToGoOn = .4f;

    /// <summary>Seconds from there to the next control, and to each one after it.</summary>
    private const float SecondsToNext = .13f;

    /// <summary>Seconds after which a held arrow or stick means the player's feet, where these are free.</summary>
    private const float WalkingHold = .3f;

    /// <summary>
    /// Seconds in which a hasty second press is not meant for what the first one led to: a screen that it opened or uncovered, or
    /// another control.
    /// </summary>
    private const float SecondsToSee = .4f;

    /// <summary>The player goes through screens by keys or gamepad, not with a pointer.</summary>
    private static readonly PerGame<bool> IsByKeys = new();

    private readonly InputState _input = InputState.Current;
    private readonly OpenScreens _screens = OpenScreens.Current;
    private readonly ControlSearch _search;

    /// <summary>What the chosen one lies in, from its card outwards. Once it is gone, it doesn't know that itself.</summary>
    private readonly List<Transform> _around = [];

    private UiAnimScalable? _anim;
    private Control? _chosen;

    /// <summary>What was chosen when the screen went.</summary>
    private Control? _left;

    /// <summary>Where the chosen one was seen last, in pixels.</summary>
    private Vector2 _place;

    /// <summary>The chosen one has been in sight in its list.</summary>
    private bool _wasInSight;
    private Vector2 _stickBefore;

    /// <summary>Where the last key led, as long as it is held.</summary>
    private Vector2 _step;
    private double _nextStepAt;
    private float _held;

    /// <summary>The last key led on, and pressed nothing.</summary>
    private bool _isLookingRound;

    private double _openedAt;

    /// <summary>What was pressed lets something wait elsewhere on the screen.</summary>
    private bool _isLedOn;

    /// <summary>When the chosen one can be pressed.</summary>
    private double _readyAt;

    /// <summary>When the screen, or what is chosen there, came into sight by itself.</summary>
    private double _seenAt;

    public ButtonFocus() => _search = new(this);

    /// <summary>Drawn round the chosen button. It lies outside any row or column.</summary>
    public required GameObject Frame { get; init; }

    /// <summary>Pressed for "back"; unset, that key does nothing here.</summary>
    public Button? BackButton { get; set; }

    /// <summary>Stands ready: the key for "yes" presses it, whether or not it was chosen.</summary>
    public Button? FirstButton { get; set; }

    /// <summary>Goes back too: the key that opened the screen.</summary>
    public Key BackKey { get; set; }

    /// <summary>The player can walk away from the screen: the letter keys, held arrows and a held stick stay the player's.</summary>
    public bool LetsPlayerWalk { get; set; }

    /// <summary>
    /// What it shows comes to its end by itself: the world goes on behind it, also where it would wait for the player.
    /// </summary>
    public bool LetsTimeRun { get; set; }

    /// <summary>
    /// Nothing is chosen before a key asks for it, nor pressed before it was chosen: where money is paid, a gift is given up or a
    /// scene ended.
    /// </summary>
    public bool IsCareful { get; set; }

    /// <summary>A screen is open that waits for the player, who can neither walk away from it nor see to himself meanwhile.</summary>
    public static bool HoldsPlayer => OpenScreens.Current.HoldPlayer;

    /// <summary>Null until a key is used.</summary>
    public Control? Chosen => _chosen.OrNull();

    /// <summary>Of its canvas.</summary>
    internal int Order { get; private set; }

    internal bool IsWalking => LetsPlayerWalk && _held >= WalkingHold;

    private bool HasKeys => _screens.Uppermost == this;

    /// <summary>Whoever closes one thing after the other presses once too often, and would end what has only just begun.</summary>
    private bool IsUnseen => IsCareful && Time.SeenNow < _openedAt + SecondsToSee;

    /// <summary>The key for "yes" only hurries them, as a click does.</summary>
    private bool IsUnderCards => WinningsView.Covers(Order);

    public bool IsSafe(GameObject target, double time) =>
        _openedAt < time
        && target.GetInParents<Control>() is { } control
        && (control == BackButton || control.Get<ChosenFirst>() is { IsGift: true });

    /// <summary>The player sees what the key for "yes" presses next.</summary>
    public void ChooseFirst()
    {
        if ((Chosen ?? _search.First(_isLookingRound)) is not { } first)
            return;
        Choose(first);
        LetSee();
    }

    /// <summary>Keys go on at the nearest <see cref="ChosenFirst"/>, which answers what was just pressed.</summary>
    public void GoToWaiting() => (_isLedOn, _isLookingRound) = (IsByKeys.Value, false);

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
        if (!HasKeys || _input.IsTyping || _screens.HaveChanged)
            return;

        HearFeet();
        if (_input.Pointer.WasPressed || _input.Pointer.Delta.LengthSquared() > 4)
        {
            IsByKeys.Value = false;
            Choose(null);
        }
        else if (IsByKeys.Value && !LetsPlayerWalk && !IsCareful && _chosen is null)
            ChooseFirst();
        if (ReadStep() is { } step && step != default)
            Go(step);
        else if (_input.Keys.WasPressed(Key.Tab))
            GoOn();
        else if (_input.WasConfirmPressed && !IsUnderCards)
            Confirm();
        else if (_input.WasBackPressed || _input.Keys.WasPressed(BackKey))
            GoBack();
    }

    protected override void OnLateFrame()
    {
        // Below another screen the choice waits, though its control may be hidden meanwhile.
        if (!HasKeys)
        {
            Frame.Active = false;
            LetSee();
            return;
        }

        // A part of the screen that was drawn anew has other controls at the same places; others go once they are pressed.
        if (_chosen is not null && Chosen is not { IsActive: true })
            ChooseNearest();
        if (_isLedOn)
        {
            _isLedOn = false;
            ChooseNearest(onlyWaiting: true);
            LetSee();
        }
        StayInSight();
        if (IsUnderCards)
            LetSee();
        if (Chosen is not { IsUsable: true } chosen)
        {
            Frame.Active = false;
            return;
        }

        _place = chosen.Rect.Middle;
        // What is pressed anywhere needs no ring round the whole picture.
        Frame.Active = chosen.Rect.Width < Rect.Width || chosen.Rect.Height < Rect.Height;
        Frame.Rect.SizeDelta = chosen.Rect.Size;
        // The frame holds on to the middle, the rectangle counts from its pivot.
        Frame.Rect.Position = Rect.FromScreen(chosen.Rect.Middle) - (new Vector2(0.5f) - Rect.Pivot) * Rect.Size;
    }

    private void Begin()
    {
        if (!IsActive || _screens.Has(this))
            return;
        (_isLookingRound, _step) = (false, default);
        _openedAt = _seenAt = Time.SeenNow;
        // Whoever runs when a screen opens has not chosen anything with that, and runs on.
        _stickBefore = _input.ReadPadStick(Stick.Left);
        _held = _stickBefore == default ? 0 : WalkingHold;
        Order = GetInParents<Canvas>(inactive: true)?.Order ?? 0;
        _screens.Add(this);
        IsByKeys.Value |= _input.IsPadInHand;
        if (!UiAnimStateMachine.IsGoingBack || !IsByKeys.Value || LetsPlayerWalk || IsCareful || !_left.Exists())
            return;
        Choose(_left);
        LetSee();
    }

    private void End()
    {
        if (!_screens.Has(this))
            return;
        _left = Chosen;
        Choose(null);
        _screens.Remove(this);
    }

    private void HearFeet()
    {
        var wasWalking = IsWalking;
        var keys = _input.Keys;
        var isHeld =
            keys.IsDown(Key.Left)
            || keys.IsDown(Key.Right)
            || keys.IsDown(Key.Up)
            || keys.IsDown(Key.Down)
            || _input.ReadPadStick(Stick.Left) != default;
        _held = isHeld ? _held + Time.RealDelta : 0;
        if (IsWalking == wasWalking)
            return;

        Choose(null);
        _screens.ShareKeys();
    }

    private void BeginByKeys()
    {
        IsByKeys.Value = true;
        // It was drawn anew in this very frame.
        if (_chosen is not null && Chosen is null)
            ChooseNearest();
    }

    private void Go(Vector2 step)
    {
        BeginByKeys();
        _seenAt = 0;
        // More lies the way one reads.
        if (step.X != 0 && Chosen is { } chosen && chosen.Adjust((int)(chosen.Rect.IsMirrored ? -step.X : step.X)))
            return;
        _isLookingRound = true;
        var next = Chosen is { } from ? _search.Next(from, step) : _search.First(_isLookingRound);
        if (step.Y != 0 && FindScroll(-step.Y, next) is { } list)
        {
            // Comes to rest half a window further.
            list.Velocity -= new Vector2(0, step.Y * list.Rect.Size.Y);
            return;
        }
        Choose(next);
        Reveal();
    }

    /// <summary>What is only read has no controls to go to, nor do the rows of a long list that are out of sight.</summary>
    /// <param name="way">1 down, -1 up.</param>
    /// <param name="next">Where the player would go otherwise.</param>
    /// <returns>What moves on instead.</returns>
    private Scroll? FindScroll(float way, Control? next)
    {
        if (Chosen?.GetInParents<Scroll>() is { } own && HasMore(own))
            return next == Chosen || next?.GetInParents<Scroll>() != own ? own : null;
        if (next != Chosen)
            return null;

        var lists = new List<Scroll>();
        GameObject.GetAllInChildren(lists);
        return lists.Find(HasMore);

        bool HasMore(Scroll list) =>
            list is { IsVertical: true, IsUsable: true }
            && (way > 0 ? list.Offset.Y < list.End.Y - 1 : list.Offset.Y > 1);
    }

    /// <summary>To the next in the order of the screen, and from the last to the first.</summary>
    private void GoOn()
    {
        BeginByKeys();
        _isLookingRound = true;
        if (Chosen is not { } chosen)
        {
            ChooseFirst();
            return;
        }
        Choose(_search.After(chosen));
        Reveal();
    }

    /// <summary>One can press on at once where the same control was only drawn anew, or the next thing waits to be taken.</summary>
    private void ChooseNearest(bool onlyWaiting = false)
    {
        var (next, readyAt) = (_search.Nearest(_place, _around, _isLookingRound), _readyAt);
        if (onlyWaiting && (next is null || !ControlSearch.IsWaiting(next)))
            return;
        Choose(next);
        if (next is null || ControlSearch.IsWaiting(next) || IsInPlace(next.Rect))
            _readyAt = readyAt;
        else
            LetSee();
        Reveal();
    }

    private bool IsInPlace(Rect rect) =>
        (rect.FromScreen(_place) - rect.FromScreen(rect.Middle)).Length() < MathF.Min(rect.Width, rect.Height) / 2;

    /// <summary>A list that moves on by itself takes the choice along: nothing is pressed that has left the picture.</summary>
    private void StayInSight()
    {
        if (Chosen is not { } chosen || chosen.GetInParents<Scroll>() is not { } list)
            return;

        var isInSight = chosen != list && list.Shows(chosen.GameObject);
        _wasInSight |= isInSight;
        // Where the list shows nothing to choose, it is chosen itself, and read on.
        if (!isInSight && (_wasInSight || chosen == list))
            Choose(_search.NearestInSight(_place, list) ?? list);
    }

    private void Reveal()
    {
        if (Chosen is { } chosen)
            chosen.GetInParents<Scroll>()?.Reveal(chosen.GameObject);
    }

    private void Choose(Control? control)
    {
        _chosen = control;
        _around.Clear();
        for (var group = control?.Transform.Parent; group is not null && group != Transform; group = group.Parent)
            _around.Add(group);
        _wasInSight = false;
        _readyAt = 0;
        Frame.Active = control is not null;
    }

    /// <summary>Nothing is pressed before the player has seen what that would be.</summary>
    private void LetSee()
    {
        _seenAt = Time.SeenNow;
        _readyAt = _seenAt + SecondsToSee;
    }

    /// <summary>Whoever hammers on from before has not chosen what came meanwhile. What stands ready only leads on.</summary>
    private bool IsMeant(Control control, PressRow presses, double since) =>
        control == FirstButton || !presses.IsBlindTo(since) || IsSafe(control.GameObject, presses.Begin);

    private void GoBack()
    {
        if (BackButton.Exists() && !IsUnseen && IsMeant(BackButton, _input.Backs, _openedAt))
            Press(BackButton);
    }

    /// <summary>Nothing is pressed that was not seen to be chosen, or to be what the screen is there for.</summary>
    private void Confirm()
    {
        BeginByKeys();
        var presses = _input.Confirms;
        if (Chosen is { IsUsable: true } control)
        {
            // Whoever hammers on through a scene wants it to end.
            var isCareless = IsUnseen || IsCareful && !LetsTimeRun && presses.Begin < _openedAt + SecondsToSee;
            if (Time.SeenNow >= _readyAt && !isCareless && IsMeant(control, presses, _seenAt))
                Press(control);
        }
        else if (Chosen is not null)
        {
            // What was bought up or done is grey now: the key shows what can be pressed beside it. Whoever still hammers on it
            // only goes on to what waits to be taken, not to what costs.
            ChooseNearest(presses.IsHammering);
        }
        else if (IsCareful)
            ChooseFirst();
        else if (_search.First(_isLookingRound) is { } first)
        {
            Choose(first);
            if (first == FirstButton || _search.IsOnly(first) && IsMeant(first, presses, _seenAt))
                Press(first);
        }
    }

    private void Press(Control control)
    {
        _isLookingRound = false;
        if (control is Button)
        {
            control.Transform.LocalScale = new Vector3(0.92f);
            control.Transform.ScaleTo(1, 0.16f).SetEase(Ease.OutBack).SetUpdate(isIndependentUpdate: true);
        }

        control.Confirm();
    }

    /// <summary>Right and up.</summary>
    private Vector2 ReadStep()
    {
        var (step, held) = (ReadKeys(areHeld: false), ReadKeys(areHeld: true));
        var stick = IsWalking ? default : _input.ReadPadStick(Stick.Left);
        if (stick.Length() >= StickThreshold)
        {
            held = MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));
            if (_stickBefore.Length() < StickThreshold)
                step = held;
        }
        _stickBefore = stick;

        if (step != default)
            (_step, _nextStepAt) = (step, Time.RealNow + SecondsToGoOn);
        else if (held != _step || IsWalking)
            _step = default;
        else if (Time.RealNow >= _nextStepAt)
            (step, _nextStepAt) = (_step, Time.RealNow + SecondsToNext);
        return step;
    }

    /// <param name="areHeld">All that are down, not only those that were just pressed.</param>
    private Vector2 ReadKeys(bool areHeld)
    {
        return new(
            Read(Key.Right, PadButton.Right) - Read(Key.Left, PadButton.Left),
            Read(Key.Up, PadButton.Up) - Read(Key.Down, PadButton.Down)
        );

        int Read(Key key, PadButton button) =>
            areHeld && (_input.Keys.IsDown(key) || _input.Pad.IsDown(button))
            || _input.Keys.WasPressed(key)
            || _input.Pad.WasPressed(button)
                ? 1
                : 0;
    }
}
