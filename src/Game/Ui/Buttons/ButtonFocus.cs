namespace Torvik.Ui;

/// <summary>
/// Lets a screen be used without a pointer. Arrows, the cross or the stick go from control to control, Tab goes to the
/// next, and a key clicks. With a <see cref="UiAnimScalable"/> beside it, the screen is open while that shows it;
/// otherwise while its object is active. With keys in use, every screen that opens has a chosen control, and remembers
/// the player's choice when he comes back to it. The pointer takes that away.
/// </summary>
[Order(900)]
public sealed class ButtonFocus : Component, IScreen
{
    /// <summary>True if the player uses keys or a gamepad, and not a pointer.</summary>
    private static readonly PerGame<bool> IsByKeys = new();

    private readonly InputState _input = InputState.Current;
    private readonly OpenScreens _screens = OpenScreens.Current;
    private readonly ControlSearch _search;
    private readonly MeantPresses _presses;
    private readonly KeySteps _steps = new();

    /// <summary>
    /// The objects that contain the chosen control, from its card outwards. Once the control is gone, it can't be asked
    /// for them.
    /// </summary>
    private readonly List<Transform> _around = [];

    private UiAnimScalable? _anim;
    private Control? _chosen;

    /// <summary>The control that was chosen when the screen went.</summary>
    private Control? _left;

    /// <summary>The last place of the chosen control, in pixels.</summary>
    private Vector2 _place;

    /// <summary>True once the chosen control has been in sight in its list.</summary>
    private bool _wasInSight;

    /// <summary>True if the last key has moved the choice, and pressed nothing.</summary>
    private bool _isLookingRound;

    /// <summary>True if the last press has made something wait elsewhere on the screen.</summary>
    private bool _isLedOn;

    public ButtonFocus()
    {
        _search = new(this);
        _presses = new(this);
    }

    /// <summary>The frame round the chosen button. It is outside any row or column.</summary>
    public required GameObject Frame { get; init; }

    /// <summary>The button that the key for "back" presses; null if that key does nothing here.</summary>
    public Button? BackButton { get; set; }

    /// <summary>The button that the key for "yes" presses even if it was not chosen.</summary>
    public Button? FirstButton { get; set; }

    /// <summary>A further key for "back": the one that opened the screen.</summary>
    public Key BackKey { get; set; }

    /// <summary>
    /// True if the player can walk while the screen is open: the letter keys, held arrows and a held stick still move
    /// him.
    /// </summary>
    public bool LetsPlayerWalk { get; set; }

    /// <summary>
    /// True if the screen closes by itself: the world goes on behind it, even where it would otherwise wait for the
    /// player.
    /// </summary>
    public bool LetsTimeRun { get; set; }

    /// <summary>
    /// True if nothing is chosen before a key asks for it, and nothing is pressed before it was chosen. That is for
    /// screens where money is paid, a gift is given up or a scene is ended.
    /// </summary>
    public bool IsCareful { get; set; }

    /// <summary>
    /// True if an open screen waits for the player. Until it closes he can neither walk away nor defend himself.
    /// </summary>
    public static bool HoldsPlayer => OpenScreens.Current.HoldPlayer;

    /// <summary>
    /// True if a screen is open from which the player can't walk away: the keys of the game's own buttons do nothing
    /// then.
    /// </summary>
    public static bool HoldsLetters => OpenScreens.Current.HoldLetters;

    /// <summary>The chosen control; null until a key is used.</summary>
    public Control? Chosen => _chosen.OrNull();

    /// <summary>The order of the screen's canvas.</summary>
    internal int Order { get; private set; }

    internal bool IsWalking => LetsPlayerWalk && _steps.AreForWalking;

    private bool HasKeys => _screens.Uppermost == this;

    /// <summary>
    /// True if prize cards lie over the screen. The key for "yes" then only hurries them, as a click does.
    /// </summary>
    private bool IsUnderCards => _screens.IsCovered(Order);

    public bool IsSafe(GameObject target, double time) => _presses.IsSafe(target, time);

    /// <summary>Chooses the control that the key for "yes" presses next, so that the player sees it.</summary>
    public void ChooseFirst()
    {
        if ((Chosen ?? _search.First(_isLookingRound)) is not { } first)
            return;
        Choose(first);
        _presses.LetSee();
    }

    /// <summary>
    /// Lets keys go on at the nearest <see cref="ChosenFirst"/>, which belongs to what was just pressed.
    /// </summary>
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
        if (_steps.Read(IsWalking) is var step && step != default)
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
        // Below another screen the choice waits, though its control may be hidden for that time.
        if (!HasKeys)
        {
            Frame.Active = false;
            _presses.LetSee();
            return;
        }

        // If a part of the screen was drawn anew, there are other controls at the same places. Some controls also go
        // once they are pressed.
        if (_chosen is not null && Chosen is not { IsActive: true })
            ChooseNearest();
        if (_isLedOn)
        {
            _isLedOn = false;
            ChooseNearest(onlyWaiting: true);
            _presses.LetSee();
        }
        StayInSight();
        if (IsUnderCards)
            _presses.LetSee();
        if (Chosen is not { IsUsable: true } chosen)
        {
            Frame.Active = false;
            return;
        }

        _place = chosen.Rect.Middle;
        // A control as large as the screen needs no frame: it can be pressed anywhere.
        Frame.Active = chosen.Rect.Width < Rect.Width || chosen.Rect.Height < Rect.Height;
        Frame.Rect.SizeDelta = chosen.Rect.Size;
        // The frame is anchored to the middle, but places in the rectangle count from its pivot.
        Frame.Rect.Position = Rect.FromScreen(chosen.Rect.Middle) - (new Vector2(0.5f) - Rect.Pivot) * Rect.Size;
    }

    private void Begin()
    {
        if (!IsActive || _screens.Has(this))
            return;
        _isLookingRound = false;
        _presses.Begin();
        _steps.Begin();
        Order = GetInParents<Canvas>(inactive: true)?.Order ?? 0;
        _screens.Add(this);
        IsByKeys.Value |= _input.IsPadInHand;
        if (!UiAnimStateMachine.IsGoingBack || !IsByKeys.Value || LetsPlayerWalk || IsCareful || !_left.Exists())
            return;
        Choose(_left);
        _presses.LetSee();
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
        _steps.Hold();
        if (IsWalking == wasWalking)
            return;

        Choose(null);
        _screens.ShareKeys();
    }

    private void BeginByKeys()
    {
        IsByKeys.Value = true;
        // The chosen control may have been drawn anew in this very frame.
        if (_chosen is not null && Chosen is null)
            ChooseNearest();
    }

    private void Go(Vector2 step)
    {
        BeginByKeys();
        _presses.LookRound();
        // A step in reading direction means more.
        if (step.X != 0 && Chosen is { } chosen && chosen.Adjust((int)(chosen.Rect.IsMirrored ? -step.X : step.X)))
            return;
        _isLookingRound = true;
        var next = Chosen is { } from ? _search.Next(from, step) : _search.First(_isLookingRound);
        if (step.Y != 0 && _search.FindScroll(Chosen, next, -step.Y) is { } list)
        {
            // The list comes to rest half a window further.
            list.Velocity -= new Vector2(0, step.Y * list.Rect.Size.Y);
            return;
        }
        Choose(next);
        Reveal();
    }

    /// <summary>Chooses the next control in the order of the screen, and after the last one the first.</summary>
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

    /// <summary>
    /// Chooses the nearest control in place of one that is gone. The player can press on at once if the same control
    /// was only drawn anew, or if the next thing waits to be taken.
    /// </summary>
    private void ChooseNearest(bool onlyWaiting = false)
    {
        var next = _search.Nearest(_place, _around, _isLookingRound);
        var isWaiting = next is not null && ControlSearch.IsWaiting(next);
        if (onlyWaiting && !isWaiting)
            return;
        SetChosen(next);
        if (next is not null && !isWaiting && !IsInPlace(next.Rect))
            _presses.LetSee();
        Reveal();
    }

    private bool IsInPlace(Rect rect) =>
        (rect.FromScreen(_place) - rect.FromScreen(rect.Middle)).Length() < MathF.Min(rect.Width, rect.Height) / 2;

    /// <summary>
    /// Moves the choice along with a list that moves by itself, so that no control out of sight is pressed.
    /// </summary>
    private void StayInSight()
    {
        if (Chosen is not { } chosen || chosen.GetInParents<Scroll>() is not { } list)
            return;

        var isInSight = chosen != list && list.Shows(chosen.GameObject);
        _wasInSight |= isInSight;
        // If the list shows no control, the list itself is chosen, so that the player can read on.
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
        SetChosen(control);
        _presses.BeReady();
    }

    private void SetChosen(Control? control)
    {
        _chosen = control;
        _around.Clear();
        for (var group = control?.Transform.Parent; group is not null && group != Transform; group = group.Parent)
            _around.Add(group);
        _wasInSight = false;
        Frame.Active = control is not null;
    }

    private void GoBack()
    {
        if (BackButton.Exists() && _presses.MayGoBack(BackButton))
            Press(BackButton);
    }

    /// <summary>
    /// Presses the chosen control. Nothing is pressed unless the player has seen that it is chosen, or that the screen
    /// is there for it.
    /// </summary>
    private void Confirm()
    {
        BeginByKeys();
        if (Chosen is { IsUsable: true } control)
        {
            if (_presses.MayConfirm(control))
                Press(control);
        }
        else if (Chosen is not null)
        {
            // A control whose offer was bought or done is grey now. Then the key chooses one beside it that can be
            // pressed. If the player still hammers on the key, only things that wait to be taken are chosen, and none
            // that costs something.
            ChooseNearest(_input.Confirms.IsHammering);
        }
        else if (IsCareful)
            ChooseFirst();
        else if (_search.First(_isLookingRound) is { } first)
        {
            Choose(first);
            if (first == FirstButton || _search.IsOnly(first) && _presses.AreFor(first))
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
}
