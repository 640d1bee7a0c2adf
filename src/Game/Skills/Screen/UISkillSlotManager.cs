using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>
/// The belt during play. A place is shown once there is a skill on it, and has a key of its own. While the player holds
/// the button or key, he sees where the skill will work. He uses it by letting go.
/// </summary>
public sealed class UISkillSlotManager : MonoSingleton<UISkillSlotManager>
{
    /// <summary>
    /// Seconds. A skill still comes if the player asks for it this long before it is ready, or before his hands are
    /// free.
    /// </summary>
    private const float LongestWait = .3f;

    private readonly InputAction[] _keys =
    [
        new("Skill 1") { Key.Digit1, PadButton.LeftShoulder },
        new("Skill 2") { Key.Digit2, PadButton.RightShoulder },
        new("Skill 3") { Key.Digit3, PadButton.LeftTrigger },
        new("Skill 4") { Key.Digit4, PadButton.RightTrigger },
    ];

    private readonly List<PlayerAbilitySkill?> _worn = [];
    private Button[] _clicks = [];
    private PlayerSkillsManager? _skills;
    private SkillAim? _aim;

    /// <summary>
    /// The places whose keys are down. In a fight a player presses the next key before he lets go of the last.
    /// </summary>
    private readonly HashSet<int> _held = [];

    private (int Place, double Until) _askedEarly;

    public required IReadOnlyList<SkillButton> Buttons { get; init; }

    /// <summary>The upper edge of the belt, in pixels from the top of the screen.</summary>
    public float Head => Rect.ToScreen(new(0, (1 - Rect.Pivot.Y) * Rect.Height)).Y;

    protected override void OnCreate()
    {
        base.OnCreate();
        _clicks = [.. Buttons.Select(static button => button.Need<Button>())];
        for (var i = 0; i < _clicks.Length; i++)
        {
            var place = i;
            _clicks[i].Clicked.Add(() => Use(place));
        }
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        foreach (var key in _keys)
            key.Enable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        foreach (var key in _keys)
            key.Disable();
        Forget();
        _aim?.Aim(null);
    }

    /// <summary>Forgets held keys: a window that loses the focus reports all its keys as let go.</summary>
    protected override void OnFocus(bool focused)
    {
        if (!focused)
            Forget();
    }

    protected override void OnFrame()
    {
        if (_skills is null)
            return;

        FollowKeys();
        if (Time.Now < _askedEarly.Until && _skills.Use(_skills.Slots[_askedEarly.Place]))
            _askedEarly = default;
        PlayerAbilitySkill? aimed = null;
        for (var i = 0; i < _worn.Count; i++)
        {
            if (_worn[i] is not { Current: { } level } skill)
                continue;
            Buttons[i].CoolDown(_skills.GetRest(skill), level.Cooldown);
            if ((_held.Contains(i) || _clicks[i].IsPressed) && _skills.IsReady(skill))
                aimed = skill;
        }
        _aim?.Aim(aimed);
    }

    private void FollowKeys()
    {
        if (InputState.Current.IsChoosing)
        {
            Forget();
            return;
        }

        for (var i = 0; i < _keys.Length; i++)
        {
            if (_keys[i].Triggered)
                _held.Add(i);
            if (_keys[i].ReadValue() <= 0 && _held.Remove(i))
                _clicks[i].Click();
        }
    }

    /// <summary>Forgets keys and requests, because the player has turned to something else.</summary>
    private void Forget()
    {
        _held.Clear();
        _askedEarly = default;
    }

    private void Use(int place) =>
        _askedEarly = _skills?.Use(_skills.Slots[place]) == false ? (place, Time.Now + LongestWait) : default;

    private void Watch(PlayerFacade player)
    {
        _skills = player.Skills;
        _aim = player.GetInChildren<SkillAim>();
        // Bots have no skills.
        _skills?.Changed += Redraw;
        Redraw();
    }

    private void Unwatch(PlayerFacade player)
    {
        _skills?.Changed -= Redraw;
        _skills = null;
        _aim = null;
    }

    private void Redraw()
    {
        _worn.Clear();
        for (var i = 0; i < Buttons.Count; i++)
        {
            var skill = _skills?.Slots[i].Skill;
            _worn.Add(skill);
            Buttons[i].GameObject.Active = skill is not null;
            if (skill is not null)
                Buttons[i].Show(new(i + 1, new(skill.Id, skill.Kind, skill.Level, Price: null)));
        }
    }
}
