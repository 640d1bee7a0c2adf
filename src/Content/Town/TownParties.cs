/*
 * Sets up the celebration on the square after a boss has fallen. Party builds the stage of
 * confetti, fireworks, sounds, guests and a close-up camera, and hands it to one
 * BossKilledCelebrations together with the conditions for a fallen boss, a party that is due and
 * one that was held. The events of that component then steer the guests: hushed on arrival, called
 * at the start, sent off at the end. CountEarlierOnes works out past parties from the unlocked
 * floors, so no counter is kept.
 */
using Oskel;
using Torvik.Conditions;
using Torvik.Content.Cameras;
using Torvik.Content.Floors;
using Torvik.Content.Halls;
using Torvik.Content.Sounds;
using Torvik.Town.Parties;

namespace Torvik.Content.Town;

/// <summary>After each boss the town holds a party.</summary>
[Content]
public static class TownParties
{
    /// <summary>The first two floors have guards, and a guard is no reason to bake.</summary>
    internal const int FloorsWithoutBoss = 2;

    /// <summary>
    /// Marks the cutscene as played, and also gates the rating question in TownLife.
    /// </summary>
    public static CelebrationsCondition PartyWasHeld =>
        Assets.Asset<CelebrationsCondition>(condition => condition.DataKey = "town_party_held");

    public static GenericCondition PartyIsDue =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "town_party_due");

    public static GenericCondition LastPartyWasHeld =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "town_last_party_held");

    /// <summary>
    /// A boss counts as beaten once the floor after his is open: Skip(3) begins at the fourth
    /// floor, whose opening stands for the third floor's boss. The last floor has no successor, so
    /// the signed lease stands for its boss.
    /// </summary>
    public static ConditionGroup AnyBossHasFallen =>
        Assets.Asset<ConditionGroup>(group =>
            group.Conditions = [
                .. CaveList
                    .All.List.Skip(FloorsWithoutBoss + 1)
                    .Select(floor => new ToggledCondition(Strollers.Opened(floor))),
                new ToggledCondition(DoubleRent.LeaseSigned),
            ]
        );

    /// <summary>The number of parties before the present one, under this rent.</summary>
    internal static int CountEarlierOnes() =>
        Math.Max(CaveList.All.List.Count(static floor => floor.IsUnlocked) - FloorsWithoutBoss - 2, 0);

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Party()
    {
        var guests = new PartyGuests();
        var left = Celebrations.Confetti(new(-4.5f, 5.5f, -5), out _);
        var right = Celebrations.Confetti(new(5.5f, 5.5f, -5), out _);
        // Spread into an array because the same instances serve twice: as children of the party
        // and as the component's Fireworks.
        ParticleSystem[] fireworks = [.. Celebrations.Fireworks(TownLife.Home + new Vector3(0, 4.6f, -2))];
        // Order matters here: cheer, bang and moment are out variables, so their children must
        // come before the component that reads them.
        return new GameObject("Party")
        {
            fireworks.Select(static firework => firework.GameObject),
            left,
            right,
            GameSounds.Victory.ToObject(out var cheer),
            FireworkSounds.Firework.ToObject(out var bang, pitchDeviation: .1f),
            guests,
            // The Mayor speaks at the side, in front.
            CloseUp.Make(
                TownLife.Home + new Vector3(1.4f, 14.4f, -18.8f),
                TownLife.Home + new Vector3(1.4f, 1, -1.4f),
                out var moment,
                width: 1.3f
            ),
            new BossKilledCelebrations
            {
                Confetti = [.. left.GetAllInChildren<ParticleSystem>(), .. right.GetAllInChildren<ParticleSystem>()],
                Fireworks = fireworks,
                CelebrationsSound = cheer,
                FireworkSound = bang,
                Moment = moment,
                CutsceneState = ScreenStates.Cutscene,
                CutsceneWasPlayedCondition = PartyWasHeld,
                PlayCutsceneCondition = PartyIsDue,
                BossKilledCondition = AnyBossHasFallen,
                LastBossCondition = DoubleRent.LeaseSigned,
                LastPartyWasHeld = LastPartyWasHeld,
                OnArrival = { guests.Hush },
                OnStarted = { guests.Come },
                OnOver = { guests.Leave },
            },
        };
    }
}
