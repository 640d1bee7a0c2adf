using Torvik.Commentary;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Mining;
using Torvik.Quests;

namespace Torvik.Relics;

/// <summary>
/// Lies under rocks, or in a special one, and gives the next missing part of its relic, once at each level of
/// difficulty. It waits while the player fights, is followed, has fainted, looks at the map or leaps home: he would not
/// see it, or not see who comes.
/// </summary>
public sealed class RelicSpawner : Component
{
    private const float SecondsBetweenLooks = .3f;

    /// <summary>The radius round it that must be free of rocks.</summary>
    private const float RoomToSee = 1.7f;

    /// <summary>How near the player must come.</summary>
    private const float RoomToReach = 4.2f;
    private const float Height = 1;

    private BoolSaveContextProperty _isCollected = null!;
    private MineableDetector _stones = null!;
    private bool _isDiscovered;

    public required FullRelicTemplate FullRelic { get; init; }

    /// <summary>The rock in which it waits; null if it lies under ordinary rocks.</summary>
    public RelicRock? Rock { get; set; }

    /// <summary>The glow that shows where it lies. It is off while the part is inside a special rock.</summary>
    public GameObject? Glow { get; set; }

    /// <summary>Raised when the player has found the part and it comes in front of his eyes.</summary>
    public Signal OnPlayAnim { get; } = [];

    /// <summary>Raised when the player has taken the part.</summary>
    public Signal OnObtained { get; } = [];

    private bool IsInRock => Rock.Exists() && !Rock.IsDestroyed;

    private bool IsOver => _isCollected.Value || FullRelic.NextNotUnlocked is null;

    protected override void OnCreate()
    {
        _isCollected = new BoolSaveContextProperty(this, CaveKeys.Of(this, "relic"));
        _stones = GameObject.Add(new MineableDetector { Radius = RoomToSee, Enabled = false });
    }

    protected override void OnEnable()
    {
        Every(SecondsBetweenLooks, Look);
        ShowGlow();
    }

    protected override void OnDisable() => CancelCalls();

    private void Look()
    {
        ShowGlow();
        if (
            _isDiscovered
            || PlayerFacade.Instance is not { IsInCombat: false, IsInCombatZone: false, Control.IsLocked: false } player
            || CombatZoneRegister.IsPlayerFollowed
            || Vectors.FlatDistance(player.Transform.Position, Transform.Position) > RoomToReach
            // Cards would cover it.
            || Attention.IsOn(Sight.Cards)
        )
            return;

        if (Rock.Exists() ? Rock.IsDestroyed : _stones.IsClear)
            Discover();
    }

    private void ShowGlow() => Glow.OrNull()?.Active = !_isDiscovered && !IsOver && !IsInRock;

    private void Discover()
    {
        if (_isDiscovered || IsOver || RelicShowUi.Instance is not { } show)
            return;

        _isDiscovered = true;
        ShowGlow();
        VoiceEvents.Instance?.MinedRock();
        OnPlayAnim.Raise();
        show.PassMeObjectToShow(
            FullRelic,
            FullRelic.NextNotUnlocked!,
            Transform.Position + new Vector3(0, Height, 0),
            Obtain
        );
    }

    private void Obtain(RelicPartTemplate part)
    {
        DataSaveManager.Instance.Together(() =>
        {
            _isCollected.Settle(true);
            part.SetIsFound(true);
            StatisticCounter.Instance?.Report(CollectableTypes.RelicParts);
        });
        OnObtained.Raise();
    }
}
