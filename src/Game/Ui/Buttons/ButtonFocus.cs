namespace Torvik.Ui;

/// <summary>
/// Lets a screen be used without a pointer. Arrows, the cross or the stick go from control to control, Tab goes to the next,
/// and a key clicks. With a <see cref="UiAnimScalable"/> beside it, the screen is open while that shows it; otherwise while its
/// object is active. With keys in use, every screen that opens has a chosen control, and remembers the player's choice when he
/// comes back to it. The pointer takes that away.
/// </summary>
[Order(900)]
public sealed class ButtonFocus : Component, IScreen
{
    /// <summary>The player goes through screens by keys or gamepad, not with a pointer.</summary>
    private static readonly PerGame<bool> IsByKeys = new();

    private readonly InputState _input = InputState.Current;
    private readonly OpenScreens _screens = OpenScreens.Current;
    private readonly ControlSearch _search;
    private readonly MeantPresses _presses;
    private readonly KeySteps _steps = new();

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

    /// <summary>The last key led on, and pressed nothing.</summary>
    private bool _isLookingRound;

    /// <summary>What was pressed lets something wait elsewhere on the screen.</summary>
    private bool _isLedOn;

    public ButtonFocus()
    {
        _search = new(this);
        _presses = new(this);
    }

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
    /// Nothing is chosen before a key asks for it, nor pressed before it was chosen. For screens where money is paid, a gift is
    /// given up or a scene ended.
    /// </summary>
    public bool IsCareful { get; set; }

    /// <summary>
    /// A screen is open that waits for the player. He can neither walk away from it nor defend himself meanwhile.
    /// </summary>
    public static bool HoldsPlayer => OpenScreens.Current.HoldPlayer;

    /// <summary>A screen is open that the player can't walk away from: the keys of the game's own buttons rest.</summary>
    public static bool HoldsLetters => OpenScreens.Current.HoldLetters;

    /// <summary>Null until a key is used.</summary>
    public Control? Chosen => _chosen.OrNull();

    /// <summary>The order of its canvas.</summary>
    internal int Order { get; private set; }

    internal bool IsWalking => LetsPlayerWalk && _steps.AreForWalking;

    private bool HasKeys => _screens.Uppermost == this;

    /// <summary>The key for "yes" only hurries them, as a click does.</summary>
    private bool IsUnderCards => _screens.IsCovered(Order);

    public bool IsSafe(GameObject target, double time) => _presses.IsSafe(target, time);

    /// <summary>The player sees what the key for "yes" presses next.</summary>
    public void ChooseFirst()
    {
        if ((Chosen ?? _search.First(_isLookingRound)) is not { } first)
            return;
        Choose(first);
        _presses.LetSee();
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
        // Below another screen the choice waits, though its control may be hidden meanwhile.
        if (!HasKeys)
        {
            Frame.Active = false;
            _presses.LetSee();
            return;
        }

        // A part of the screen that was drawn anew has other controls at the same places; others go once they are pressed.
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
        // It was drawn anew in this very frame.
        if (_chosen is not null && Chosen is null)
            ChooseNearest();
    }

    private void Go(Vector2 step)
    {
        BeginByKeys();
        _presses.LookRound();
        // More lies the way the player reads.
        if (step.X != 0 && Chosen is { } chosen && chosen.Adjust((int)(chosen.Rect.IsMirrored ? -step.X : step.X)))
            return;
        _isLookingRound = true;
        var next = Chosen is { } from ? _search.Next(from, step) : _search.First(_isLookingRound);
        if (step.Y != 0 && _search.FindScroll(Chosen, next, -step.Y) is { } list)
        {
            // Comes to rest half a window further.
            list.Velocity -= new Vector2(0, step.Y * list.Rect.Size.Y);
            return;
        }
        Choose(next);
        Reveal();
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

    /// <summary>
    /// The player can press on at once where the same control was only drawn anew, or the next thing waits to be taken.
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

    /// <summary>A list that moves by itself takes the choice along, so that nothing out of sight is pressed.</summary>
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

    /// <summary>Nothing is pressed that was not seen to be chosen, or to be what the screen is there for.</summary>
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
            // What was bought up or done is grey now: the key shows what can be pressed beside it. Whoever still hammers on it
            // only goes on to what waits to be taken, not to what costs.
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
