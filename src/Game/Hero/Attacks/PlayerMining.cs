using Torvik.Combat;
using Torvik.Commentary;
using Torvik.Economy;
using Torvik.Enemies.Targets;

namespace Torvik.Hero.Attacks;

/// <summary>The pickaxe: one swing hits the rocks around the player in up to three rings, one rock a frame.</summary>
public sealed partial class PlayerMining : NetworkBehaviour, ISynchronizableRenderer
{
    private const int UsualCloseRange = 5;

    private readonly List<MiningSwing> _running = [];
    private readonly LightweightContainer<MiningSwing> _swings = new(static () => new MiningSwing());
    private PlayerAttackRangeDetector _detector = null!;
    private PlayerLargeAttackRange _largeRange = null!;

    /// <summary>The last ring that a swing reaches.</summary>
    public enum Range
    {
        Close,
        Medium,
        Far,
    }

    public required UpgradeNode Upgrade { get; set; }

    /// <summary>Splinters in the colour of the ore that is struck.</summary>
    public ParticleSystem? RockShardsParticle { get; set; }
    public ParticleSystem? HitParticle { get; set; }
    public ParticleSystem? MediumRangeParticle { get; set; }
    public ParticleSystem? FarRangeParticle { get; set; }

    public Range Reach { get; set; }

    /// <summary>The damage to each rock of a swing.</summary>
    [Networked]
    public partial int TotalDamage { get; set; }

    /// <summary>How fast the pickaxe strikes; 1 is a swing of .78 seconds.</summary>
    [Runtime]
    public float TotalMiningSpeed { get; set; } = 1;

    [Runtime]
    public PlayerUpgradeNodeHolder UpgradeHolder { get; private set; } = null!;

    /// <summary>The distance at which the close ring ends.</summary>
    [Runtime]
    public int CloseRange { get; private set; } = UsualCloseRange;

    /// <summary>Raised for each rock at the front of the close ring that a swing hits.</summary>
    public event Action<MineableHitInfo>? OnHit;

    /// <summary>Raised once a swing, at the moment of the blow, with the nearest rock.</summary>
    public event Action<IMineable>? Struck;

    public void SetMiningRange(int range) => CloseRange = range;

    public void MiningHit()
    {
        if (_detector.RocksInReach.Count == 0)
            return;
        // The blows of another player are only shown here: his own game does the damage.
        if (!HasInputAuthority)
        {
            PlayEffects();
            Struck?.Invoke(_detector.RocksInReach[0]);
            return;
        }

        var swing = _swings.Resolve();
        _largeRange.GetAllColliders(swing.Rocks);
        swing.Begin(GameObject, Transform.Position, CloseRange, Reach, TotalDamage);

        var nearest = swing.Nearest ?? _detector.RocksInReach[0];
        (nearest as IRendererSynchronizer)?.Synchronize(this);
        PlayEffects();
        Struck?.Invoke(nearest);
        Offences.Current.StrikeRock(nearest.GameObject.Transform.Position, GameObject);
        if (!this.IsOfFellow)
            VoiceEvents.Instance?.StartMining();

        _running.Add(swing);
        Advance(swing);
    }

    public void SynchronizeMaterialPropertyBlocks(Color color) => RockShardsParticle.OrNull()?.Color = color;

    protected override void OnCreate()
    {
        UpgradeHolder = new PlayerUpgradeNodeHolder(Upgrade);
        _detector = GetInChildren<PlayerAttackRangeDetector>()!;
        _largeRange = GetInChildren<PlayerLargeAttackRange>()!;
    }

    protected override void OnDestroy() => UpgradeHolder.Dispose();

    protected override void OnFrame()
    {
        for (var i = _running.Count - 1; i >= 0; i--)
            Advance(_running[i]);
    }

    private void Advance(MiningSwing swing)
    {
        if (swing.HitNext() is { } info)
            OnHit?.Invoke(info);
        if (!swing.IsOver)
            return;

        _running.Remove(swing);
        _swings.Push(swing);
    }

    private void PlayEffects()
    {
        if (Reach == Range.Far)
            FarRangeParticle.OrNull()?.Play();
        else if (Reach == Range.Medium)
            MediumRangeParticle.OrNull()?.Play();
        RockShardsParticle.OrNull()?.Play();
        HitParticle.OrNull()?.Play();
    }
}
