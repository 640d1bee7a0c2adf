using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Controls;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>What the others of a match know of a player: name, picture, gear, and how good his tools are.</summary>
public sealed partial class PlayerController : NetworkBehaviour, IAvatar
{
    /// <summary>
    /// Seconds without a step after which a player counts as idle. Blows don't count, since diggers strike by
    /// themselves. It is longer than anybody trades, or waits for a boss, who must not be weaker for it.
    /// </summary>
    private const float SecondsToIdle = 120;

    private InventoryController _inventory = null!;
    private LegacyHealth _health = null!;
    private PlayerFacade _player = null!;
    private ITeamMember? _side;
    private PlayerCombat _combat = null!;
    private PlayerMining _mining = null!;
    private PlayerRef _me;
    private TickTimer _patience;

    [Networked(OnChanged = nameof(OnPlayerChanged))]
    public partial string NickName { get; private set; }

    [Networked(OnChanged = nameof(OnPlayerChanged))]
    public partial int Avatar { get; private set; }

    /// <summary>What the player wears, in the form of <see cref="LocalPlayerData.InventoryData"/>.</summary>
    [Networked(OnChanged = nameof(OnEquipmentChanged), Capacity = 256)]
    public partial string InventoryData { get; private set; }

    /// <summary>The levels of the player's tools in this match; 0 before he has any.</summary>
    [Networked(OnChanged = nameof(OnUpgradesChanged))]
    public partial int PickaxeLevel { get; private set; }

    [Networked(OnChanged = nameof(OnUpgradesChanged))]
    public partial int WeaponLevel { get; private set; }

    [Networked(OnChanged = nameof(OnUpgradesChanged))]
    public partial int BackpackLevel { get; private set; }

    /// <summary>True if the player's game was still there when the countdown ended.</summary>
    [Networked]
    public partial bool IsReady { get; private set; }

    /// <summary>True if the match is over, and the player has asked for another one.</summary>
    [Networked]
    public partial bool WantsAgain { get; private set; }

    /// <inheritdoc/>
    [Networked]
    public partial bool IsIdle { get; private set; }

    /// <inheritdoc/>
    [Networked]
    public partial bool HasGivenUp { get; private set; }

    /// <summary>How fast the player swings, with all that he wears.</summary>
    [Networked(OnChanged = nameof(OnSpeedChanged), Default = 1)]
    private partial float AttackSpeed { get; set; }

    [Networked(OnChanged = nameof(OnSpeedChanged), Default = 1)]
    private partial float MiningSpeed { get; set; }

    string IAvatar.Name => NickName;

    public event Action? PlayerUpdated;

    /// <summary>Tells the others the player's name and picture. Only his own game does so.</summary>
    public void Introduce(string nickName, int avatar)
    {
        RpcSetAvatar(avatar);
        RpcSetNickName(nickName);
    }

    internal void WantAgain(bool wish) => WantsAgain = wish;

    internal void GiveUp() => HasGivenUp = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        _inventory = Need<InventoryController>();
        _player = Need<PlayerFacade>();
        _combat = Need<PlayerCombat>();
        _mining = Need<PlayerMining>();
        _health = Need<LegacyHealth>();
        _health.Revived += BeNoticed;
        _side = Get<ITeamMember>();
        _side?.OnTeamChanged += ChangeSides;
        IAvatar.Enter(this);
    }

    protected override void OnDestroy()
    {
        IAvatar.Leave(this);
        _health.Revived -= BeNoticed;
        _side?.OnTeamChanged -= ChangeSides;
        base.OnDestroy();
    }

    protected override void Spawned()
    {
        base.Spawned();
        _me = Object!.InputAuthority;
        GameStateController.Current?.UpdatePlayer(_me, this);
        if (!HasInputAuthority)
        {
            if (InventoryData == "")
                foreach (var slot in _inventory.Slots)
                    slot.Equip(null);
            return;
        }
        Runner!.OnInput += OnInput;
        RpcSetEquipment(LocalPlayerData.InventoryData);
        _inventory.AnyItemChanged += ShareGear;
        ShareUpgrades();
        _player.PickaxeUpgrade.LevelChanged += ShareUpgrades;
        _player.WeaponUpgrade.LevelChanged += ShareUpgrades;
        _player.BackpackUpgrade.LevelChanged += ShareUpgrades;
    }

    protected override void Despawned()
    {
        Runner!.OnInput -= OnInput;
        _inventory.AnyItemChanged -= ShareGear;
        _player.PickaxeUpgrade.LevelChanged -= ShareUpgrades;
        _player.WeaponUpgrade.LevelChanged -= ShareUpgrades;
        _player.BackpackUpgrade.LevelChanged -= ShareUpgrades;
        GameStateController.Current?.UpdatePlayer(_me, null);
        base.Despawned();
    }

    protected override void NetworkTick()
    {
        (AttackSpeed, MiningSpeed) = (_combat.TotalAttackSpeed, _mining.TotalMiningSpeed);
        IsReady |= GameStateController.Current is { IsCountedDown: true };
        if (_player.IsMoving || !_patience.IsRunning)
            _patience = TickTimer.FromSeconds(SecondsToIdle);
        IsIdle = _patience.IsExpired;
    }

    private void OnInput(NetworkRunner match) =>
        match.SetInput(new NetworkInputData(_player.Movement.Way.AsXZ(), _player.Movement.MoveDirection != default));

    [Rpc(From.InputAuthority, To.StateAuthority, Name = "RpcSetNickName")]
    private void SetNickName(string nickName)
    {
        if (nickName != "")
            NickName = nickName;
    }

    [Rpc(From.InputAuthority, To.StateAuthority, Name = "RpcSetAvatar")]
    private void SetAvatar(int avatar)
    {
        if (avatar >= 0)
            Avatar = avatar;
    }

    [Rpc(From.InputAuthority, To.StateAuthority, Name = "RpcSetEquipment")]
    private void SetEquipment(string inventoryData)
    {
        if (inventoryData != "")
            InventoryData = inventoryData;
    }

    /// <summary>
    /// Lets everybody notice the player anew: enemies of his old side are friends now, and the other way round.
    /// </summary>
    private void ChangeSides(int team)
    {
        _health.MakeUndetectableForWhile(0);
        BeNoticed();
    }

    /// <summary>
    /// Lets enemies notice the player again. He may get up in the middle of those who have seen him fall, and they
    /// would not look at him again.
    /// </summary>
    private void BeNoticed()
    {
        // A player who was lost while he lay on the ground is noticed when he is back.
        if (GameObject.IsActive)
            Run(Blink());
    }

    private IEnumerator<Wait> Blink()
    {
        var body = Need<Collider>();
        // Triggers at the place from which the player is carried away have to notice it. They don't if his body is off.
        yield return Wait.PhysicsStep;
        body.Enabled = false;
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        body.Enabled = true;
    }

    private void ShareGear() => RpcSetEquipment(string.Join(';', _inventory.Slots.Select(static slot => slot.ItemId)));

    private void ShareUpgrades() =>
        (PickaxeLevel, WeaponLevel, BackpackLevel) = (
            _player.PickaxeUpgrade.Level,
            _player.WeaponUpgrade.Level,
            _player.BackpackUpgrade.Level
        );

    private void OnPlayerChanged()
    {
        GameStateController.Current?.UpdatePlayer(_me, this);
        PlayerUpdated?.Invoke();
    }

    /// <summary>
    /// Takes over the levels of another player's tools: his copy in this game swings, and looks, by them.
    /// </summary>
    private void OnUpgradesChanged()
    {
        if (HasInputAuthority)
            return;
        Follow(_player.PickaxeUpgrade, PickaxeLevel);
        Follow(_player.WeaponUpgrade, WeaponLevel);
        Follow(_player.BackpackUpgrade, BackpackLevel);
    }

    /// <summary>
    /// Sets a level. If players bring their usual tools, the copy's nodes are those of this game's player, and must not
    /// change.
    /// </summary>
    private static void Follow(PlayerUpgradeNodeHolder upgrade, int level)
    {
        if (upgrade.IsOverridden)
            upgrade.SetLevel(level);
    }

    private void OnSpeedChanged()
    {
        if (HasInputAuthority)
            return;
        (_combat.TotalAttackSpeed, _mining.TotalMiningSpeed) = (AttackSpeed, MiningSpeed);
        _player.Attack.RefreshAnimatorAttackSpeed();
    }

    private void OnEquipmentChanged()
    {
        if (HasInputAuthority)
            return;
        foreach (var id in InventoryData.Split(';').TakeWhile(static id => id != ""))
            if (InventoryItemsCollection.Instance.GetItemById(id) is { } item)
                _inventory.EquipItem(item);
            else
                // The items that everybody has are in no collection.
                _inventory.Slots.FirstOrDefault(slot => slot.DefaultItem.Id == id)?.Equip(null);
    }
}
