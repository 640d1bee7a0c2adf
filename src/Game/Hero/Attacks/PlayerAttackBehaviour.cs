using Torvik.Combat;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Hero.Attacks;

/// <summary>Notices what is around the player and takes the pickaxe or the weapon in hand for it.</summary>
public sealed partial class PlayerAttackBehaviour : NetworkBehaviour
{
    private const int FramesUntilDressed = 2;

    /// <summary>Seconds after a blow against the player in which he ignores rocks.</summary>
    private const float SecondsOfAnger = 3;

    private PlayerAttackRangeDetector _detector = null!;
    private IMovement _movement = null!;
    private PlayerInventory _inventory = null!;
    private double _struckUntil;
    private bool _isInCombat;

    public bool IsInCombat => _isInCombat || IsInForcedCombat;

    [Runtime]
    public bool IsInForcedCombat { get; private set; }

    [Runtime]
    public bool IsRocksNear { get; private set; }

    [Runtime]
    public bool IsAbleToHitRock { get; private set; }

    /// <summary>The tool in hand, as the others in a match are told.</summary>
    [Networked(OnChanged = nameof(ShowFellow), Default = ToolType.Pickaxe)]
    private partial ToolType Tool { get; set; }

    public event Action? IsInCombatChanged;
    public event Action? IsRockNearChanged;

    /// <summary>Takes the right tool in hand again, for example after a respawn.</summary>
    public void HandleCombatChanged() => Take(IsInCombat ? ToolType.Weapon : ToolType.Pickaxe);

    /// <summary>Keeps the player in combat, whether enemies are near or not.</summary>
    public void ToggleForceCombat(bool isForced)
    {
        IsInForcedCombat = isForced;
        IsInCombatChanged?.Invoke();
        HandleCombatChanged();
    }

    protected override void OnCreate()
    {
        _detector = GetInChildren<PlayerAttackRangeDetector>()!;
        _movement = Need<IMovement>();
        _inventory = Need<PlayerInventory>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Get<IHittable>()?.HitInfoEvent += StrikeBack;
    }

    protected override void OnDisable()
    {
        Get<IHittable>()?.HitInfoEvent -= StrikeBack;
        base.OnDisable();
    }

    protected override void OnStart()
    {
        _inventory.Controller.ItemEquipped += TakeToolSoon;
        TakeToolSoon();
    }

    protected override void OnDestroy() => _inventory.Controller.ItemEquipped -= TakeToolSoon;

    protected override void OnFrame()
    {
        if (IsRocksNear != _detector.IsAnyRocksNearPlayer)
            ChangeRocksNear();

        IsAbleToHitRock = _detector.IsAbleToHitRock;

        // A rock comes first, unless somebody strikes at its digger: the rock may be so hard that he would never be
        // done with it.
        var isStruck = Time.Now < _struckUntil && _detector.IsAnyEnemyInHitRange;
        var isInCombat = _detector.IsEnemyDetectedInFieldOfView && (!IsAbleToHitRock || isStruck);
        if (isInCombat != _isInCombat)
            ChangeInCombat();
        // Near rocks the pickaxe is in hand. It would only swing at the air in front of an enemy who strikes at the
        // player.
        else if (isInCombat && _detector.IsAnyEnemyInHitRange)
            Take(ToolType.Weapon);
    }

    protected override void NetworkTick() => Tool = _inventory.HandSwitch.CurrentToolType;

    private void ShowFellow()
    {
        if (!HasStateAuthority)
            Take(Tool);
    }

    private void StrikeBack(HitInfo hit) => _struckUntil = Time.Now + SecondsOfAnger;

    private void ChangeInCombat()
    {
        _isInCombat = !_isInCombat;
        IsInCombatChanged?.Invoke();
        HandleCombatChanged();
    }

    private void ChangeRocksNear()
    {
        IsRocksNear = !IsRocksNear;
        IsRockNearChanged?.Invoke();
        if (IsRocksNear)
            Take(ToolType.Pickaxe);
        else
            HandleCombatChanged();
    }

    private void Take(ToolType tool)
    {
        if (IsFollowing)
            tool = Tool;
        _inventory.HandSwitch.CurrentToolType = tool;
        _movement.AimTarget = tool == ToolType.Weapon;
    }

    private void TakeToolSoon() => Run(TakeToolWhenDressed());

    // Takes the tool in hand once the gear is there. Tools are still loading, and each shows itself in the hand when it
    // arrives.
    private IEnumerator<Wait> TakeToolWhenDressed()
    {
        while (!_inventory.WeaponSlot.IsItemLoaded || !_inventory.PickaxeSlot.IsItemLoaded)
            yield return Wait.Frame;
        for (var i = 0; i < FramesUntilDressed; i++)
            yield return Wait.Frame;
        HandleCombatChanged();
    }
}
