/*
 * Keeps animation, attack mode, projectile pool, facing and range indicator in step with the tool
 * in the player's hand. A changed weapon or pickaxe slot goes through TakeUp, which sets the tool
 * type on HandSwitch; its Changed event leads to OnHandItemChanged, and that hands the slot's item
 * to Use. RefreshHandItem enters the same path directly, without a change of tool. OnCreate has to
 * run first, because the slots are read through Controller.
 */
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Torvik.Items;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Hero;

/// <summary>Connects what the player wears with how he works and fights: the tool in hand decides.</summary>
public sealed class PlayerInventory : Component
{
    private IPlayerAnimator _animator = null!;
    private IMovement _movement = null!;
    private PlayerAttack _attack = null!;
    private PlayerRangeIndicator? _rangeIndicator;
    /// <summary>
    /// The item last given to Use, or null if that slot was empty. TakeUp compares against it to
    /// notice a swap within the same tool type.
    /// </summary>
    private InventoryWeaponPrefab? _inUse;

    [Runtime]
    public InventoryController Controller { get; private set; } = null!;

    [Runtime]
    public PlayerInventoryHandSwitch HandSwitch { get; private set; } = null!;

    public InventoryWeaponSlot WeaponSlot => Controller.WeaponSlot;
    public InventoryWeaponSlot PickaxeSlot => Controller.PickaxeSlot;
    public InventoryArmorSlot ArmorSlot => Controller.ArmorSlot;
    public InventoryArmorSlot HelmetSlot => Controller.HelmetSlot;
    public InventoryArmorSlot BootsSlot => Controller.BootsSlot;
    public InventoryBackpackSlot BackpackSlot => Controller.BackpackSlot;

    public void HideRangedIndicator() => _rangeIndicator?.Hide();

    /// <summary>Shows how far the weapon reaches. It does nothing while another tool is in the hand.</summary>
    public void ShowRangedIndicator()
    {
        // PlayerFacade.EnablePlayer calls this whatever the hand holds, so the tool is checked
        // here. A weapon without stats gets a range of 0.
        if (HandSwitch.CurrentToolType == ToolType.Weapon)
            _rangeIndicator?.Show(WeaponSlot.Stats?.AttackRange ?? 0);
    }

    /// <summary>Takes the right tool in hand again, for example after a respawn.</summary>
    public void RefreshHandItem() => OnHandItemChanged(HandSwitch.CurrentToolType);

    protected override void OnCreate()
    {
        Controller = Need<InventoryController>();
        _animator = Need<IPlayerAnimator>();
        _movement = Need<IMovement>();
        _attack = Need<PlayerAttack>();
        _rangeIndicator = Get<PlayerRangeIndicator>();
        // Controller must be set before this line, since both slots come from it.
        HandSwitch = new PlayerInventoryHandSwitch(PickaxeSlot.GameObject, WeaponSlot.GameObject);
        HandSwitch.Changed += OnHandItemChanged;
        WeaponSlot.ItemChanged += OnWeaponChanged;
        PickaxeSlot.ItemChanged += OnPickaxeChanged;
        Controller.ItemEquipped += Shine;
    }

    protected override void OnDestroy()
    {
        HandSwitch.Changed -= OnHandItemChanged;
        WeaponSlot.ItemChanged -= OnWeaponChanged;
        PickaxeSlot.ItemChanged -= OnPickaxeChanged;
        Controller.ItemEquipped -= Shine;
    }

    private void Shine()
    {
        if (!this.IsOfFellow)
            PlayerParticles.Instance?.PutOn();
    }

    private void OnWeaponChanged() => TakeUp(ToolType.Weapon, WeaponSlot);

    private void OnPickaxeChanged() => TakeUp(ToolType.Pickaxe, PickaxeSlot);

    private void TakeUp(ToolType tool, InventoryWeaponSlot slot)
    {
        // If this assignment has already led to Use, _inUse equals the slot's item and the refresh
        // below is skipped. When one sword replaces another, the tool type stays Weapon and the
        // difference from _inUse triggers the refresh.
        HandSwitch.CurrentToolType = tool;
        // The hand already holds a tool of that kind, but another one.
        if (HandSwitch.CurrentToolType == tool && slot.Weapon != _inUse)
            RefreshHandItem();
    }

    private void OnHandItemChanged(ToolType tool)
    {
        switch (tool)
        {
            case ToolType.Pickaxe:
                HideRangedIndicator();
                Use(PickaxeSlot.Weapon, PlayerAttack.Mode.Mining);
                break;
            case ToolType.Weapon:
                ShowRangedIndicator();
                // An empty weapon slot fails the type test too, so it gives CloseCombat.
                Use(
                    WeaponSlot.Weapon,
                    WeaponSlot.Weapon is InventoryRangeWeaponPrefab
                        ? PlayerAttack.Mode.RangeCombat
                        : PlayerAttack.Mode.CloseCombat
                );
                break;
            // Any other tool type only hides the indicator; animator, attack mode and _inUse stay
            // as the last tool left them.
            default:
                HideRangedIndicator();
                break;
        }
    }

    private void Use(InventoryWeaponPrefab? tool, PlayerAttack.Mode mode)
    {
        _inUse = tool;
        _animator.OverrideAnimator(tool?.OverrideAnimator);
        // A tool that isn't a ranged weapon passes null here, which replaces the pool of the bow
        // held before.
        _attack.SetProjectilePool((tool as InventoryRangeWeaponPrefab)?.ProjectilePool);
        _attack.CurrentMode = mode;
        // With AttackThenMove, PlayerMovement can keep the player turned to an enemy while he
        // walks; with MoveThenAttack a walking player faces his way.
        _movement.SetLookAtMode(
            mode == PlayerAttack.Mode.RangeCombat ? PlayerLookAtMode.AttackThenMove : PlayerLookAtMode.MoveThenAttack
        );
    }
}
