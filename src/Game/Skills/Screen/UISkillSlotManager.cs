using Torvik.Hero;

namespace Torvik.Skills;

/// <summary>
/// The belt over the world. Each place is there once something hangs on it, and has a key of its own. Whoever holds button
/// or key sees where the skill will work, and lets it loose by letting go.
/// </summary>
public sealed class UISkillSlotManager : MonoSingleton<UISkillSlotManager>
{
    /// <summary>
    /// Seconds. A skill that is asked for this long before it is ready, or before the player has his hands free, still comes.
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

    /// <summary>The places whose keys are down. In a fight the next one is, before the last one is up.</summary>
    private readonly HashSet<int> _held = [];

    private (int Place, double Until) _askedEarly;

    public required IReadOnlyList<SkillButton> Buttons { get; init; }

    /// <summary>Where it begins, in pixels from the top of the screen.</summary>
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

    /// <summary>A window that is left reports all its keys as let go.</summary>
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

    /// <summary>Whoever turns to something else wants nothing of it any more.</summary>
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
        // Bots have none.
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
