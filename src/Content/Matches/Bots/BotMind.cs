/*
 * Builds the task tree by which a bot decides what to do. Make lists one UtilitySequence for each
 * wish: its considerations turn something measured into a score by a curve, and its children are
 * the steps carried out in order once the wish has won. Steps pass their results on through three
 * shared variables, so a step that finds a target has to come before the one that walks to it.
 * Most wishes first set the bot's state. Weigh builds each consideration with its curve.
 */
using Torvik.Combat;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// The things that a bot cares for. Each wish says how much it is worth at the moment, and the greatest one wins. To
/// change how bots behave, change the curves.
/// </summary>
internal static class BotMind
{
    /// <summary>
    /// Each call creates its own variables and tasks, so bots share no targets with one another. A
    /// new wish has to be added to the root here, and a new shared variable to Variables.
    /// </summary>
    public static TaskTree Make()
    {
        // Main target of a wish, such as the nexus, the tea table or the shop. Several wishes
        // write to it, so a value left by another wish means nothing: each one that reads it sets
        // it first.
        var place = new Shared<Vector3>("Place");
        // A second point for the step at hand: a hiding place, an enemy's position or a point near
        // place. Keeping it apart leaves place intact as the centre.
        var spot = new Shared<Vector3>("Spot");
        // Used by Dig alone, and null as long as no rock has been found.
        var rock = new Shared<IDestructableMineable?>("Rock");
        return new TaskTree
        {
            Repeats = true,
            Variables = { place, spot, rock },
            Root = new UtilitySelectorTask
            {
                StepAside(),
                Drink(),
                Flee(),
                Fight(spot),
                Revenge(),
                Hide(spot),
                GetWell(place),
                Recover(place),
                Defend(place, spot),
                Take(place, spot),
                Storm(),
                Hire(),
                PickUp(),
                Dig(rock),
                Sell(place, spot),
                Wait(place, spot),
            },
        };
    }

    /// <summary>
    /// The child is the task type StepAside, not this method, as new always names a type. Hire and
    /// PickUp repeat the pattern.
    /// </summary>
    private static UtilitySequence StepAside() =>
        new()
        {
            Name = "Step aside",
            Considerations = [Weigh<DangerConsideration>((0, 0), (1, 1))],
            Children = { new StepAside() },
        };

    /// <summary>
    /// The health curve drops steeply: .34 still scores .8, .38 scores .4 and from .42 on it is 0.
    /// Without a potion the second curve gives 0. The wait holds the bot for half a second after
    /// the drink.
    /// </summary>
    private static UtilitySequence Drink() =>
        new()
        {
            Name = "Drink",
            Considerations =
            [
                Weigh<HealthConsideration>((.2f, .97f), (.34f, .8f), (.42f, 0)),
                Weigh<PotionConsideration>((0, 0), (1, 1)),
            ],
            Children =
            {
                new Heal(),
                new WaitTask { Seconds = .5f },
            },
        };

    /// <summary>
    /// Counterpart of Fight, with the odds curve falling instead of rising. At odds of .3 this
    /// curve gives .8 and Fight's .34, while at .45 it is .5 against .7, so the balance tips
    /// between the two. Change both curves together. At full peace the score is 0, for then there
    /// is nobody to keep away from.
    /// </summary>
    private static UtilitySequence Flee() =>
        new()
        {
            Name = "Keep distance",
            Considerations =
            [
                Weigh<HealthConsideration>((.25f, 1), (.5f, .5f), (.8f, .2f)),
                Weigh<OddsConsideration>((.2f, 1), (.5f, .4f), (.7f, 0)),
                Weigh<PeaceConsideration>((0, 1), (.7f, 1), (.95f, .5f), (1, 0)),
                Weigh<DamagePercentConsideration>((0, .85f), (.25f, 1)),
            ],
            Commitment = .3f,
            Children =
            {
                new SetBotState { BotState = BotStates.Idle },
                new KeepDistance(),
            },
        };

    /// <summary>
    /// Bad odds lower the score without ruling a fight out, as the curve starts at .1. Enemies
    /// still on their way lower it too, down to .35, whereas a measured 0 for the nav mesh gives 0.
    /// </summary>
    private static UtilitySequence Fight(Shared<Vector3> spot) =>
        new()
        {
            Name = "Fight",
            Considerations =
            [
                Weigh<EnemiesComingConsideration>((0, 1), (.5f, .8f), (1, .35f)),
                Weigh<OddsConsideration>((.2f, .1f), (.45f, .7f), (.7f, 1)),
                Weigh<ValidNavMeshConsideration>((0, 0), (1, 1)),
            ],
            Commitment = .12f,
            Children =
            {
                new SetBotState { BotState = BotStates.Fighting },
                // No bot runs against a fence because an enemy stands behind it.
                new FightClosestEnemy { TargetPosition = spot },
                new Engage(),
            },
        };

    /// <summary>
    /// Nearly the same odds curve as Fight's, only lower at its start, .05 instead of .1. The real
    /// difference lies in the target: Engage goes for the offender here.
    /// </summary>
    private static UtilitySequence Revenge() =>
        new()
        {
            Name = "Strike back",
            Considerations =
            [
                Weigh<RevengeConsideration>((0, 0), (1, .8f)),
                Weigh<OddsConsideration>((.2f, .05f), (.45f, .7f), (.7f, 1)),
            ],
            Commitment = .1f,
            Children =
            {
                new SetBotState { BotState = BotStates.Fighting },
                new Engage { Whom = Engage.Foe.Offender },
            },
        };

    /// <summary>A bot hides from arrows: running away only turns its back on them.</summary>
    private static UtilitySequence Hide(Shared<Vector3> spot) =>
        new()
        {
            Name = "Hide",
            Considerations =
            [
                Weigh<RangedEnemiesConsideration>((0, 0), (.4f, .8f), (1, 1)),
                Weigh<RangedValidNavMeshConsideration>((0, 1), (1, .9f)),
                Weigh<HealthConsideration>((.2f, 1), (.45f, .5f), (.6f, 0)),
                Weigh<GettingAttackedConsideration>((0, .2f), (1, 1)),
                Weigh<PotionConsideration>((0, 1), (1, .3f)),
                Weigh<RestedConsideration>((0, 1), (1, 0)),
            ],
            Commitment = .25f,
            Children =
            {
                new SetBotState { BotState = BotStates.Idle },
                new HideBehindRocks { TargetPosition = spot },
                new WalkThere { TargetPosition = spot },
                new Rest { Patience = 6 },
            },
        };

    /// <summary>
    /// A bot gets well at the nurse's. If it has tea of its own left, it only goes there if there is nothing else to
    /// do.
    /// </summary>
    private static UtilitySequence GetWell(Shared<Vector3> place) =>
        new()
        {
            Name = "Get well",
            Considerations =
            [
                Weigh<TeaTableConsideration>((0, 0), (1, 1)),
                Weigh<HealthConsideration>((.2f, .97f), (.35f, .8f), (.45f, .15f), (.9f, .13f), (.95f, 0)),
                Weigh<PotionConsideration>((0, 1), (1, .5f)),
            ],
            Commitment = .3f,
            Children =
            {
                new SetBotState { BotState = BotStates.Idle },
                new FindTeaTable { TargetPosition = place },
                new WalkThere { TargetPosition = place, Range = 2 },
            },
        };

    /// <summary>
    /// The selector stops at the first child that succeeds. A bot whose health isn't low passes at
    /// once, and so does one farther than 25 units from place; only a badly hurt bot 10 units away
    /// walks to within 3 units. The inverted check after that ends the sequence before Rest if
    /// enemies are coming. At a health of .35 the curve gives .6 against .8 in GetWell, so a tea
    /// table is preferred to sitting down.
    /// </summary>
    private static UtilitySequence Recover(Shared<Vector3> place) =>
        new()
        {
            Name = "Recover",
            Considerations =
            [
                Weigh<HealthConsideration>((.2f, .95f), (.35f, .6f), (.5f, 0)),
                Weigh<RestedConsideration>((0, 1), (1, 0)),
                Weigh<NearNexusEnemiesCountConsideration>((0, 1), (1, 0)),
            ],
            Commitment = .25f,
            Children =
            {
                new SetBotState { BotState = BotStates.Idle },
                new BotIdleNode { TargetPosition = place },
                // A bot that is not that badly hurt, or far from home, sits down where it is.
                new SelectorTask
                {
                    new InvertTask { new IsLowHealth() },
                    new InvertTask
                    {
                        new CheckProximity { TargetPosition = place, Range = 25 },
                    },
                    new WalkThere { TargetPosition = place, Range = 3 },
                },
                new InvertTask { new IsEnemiesComing { ResponseCurve = Curve.Linear((.5f, 1), (1, 0)) } },
                new Rest(),
            },
        };

    /// <summary>
    /// After the walk to the nexus, the selector tries an enemy at hand, then one who shoots from
    /// afar, and only then a look round. AllClear is reached only when that round has been walked
    /// and the nexus is no longer in danger. The threat is measured beyond 1, with the full score
    /// at 1.4. Even a health of .1 still scores .5 here, where Take gives 0 from .4 down.
    /// </summary>
    private static UtilitySequence Defend(Shared<Vector3> place, Shared<Vector3> spot) =>
        new()
        {
            Name = "Defend",
            Considerations =
            [
                Weigh<NexusThreatConsideration>((0, 0), (.5f, .75f), (1, .93f), (1.4f, 1)),
                Weigh<HealthConsideration>((.1f, .5f), (.4f, .9f), (1, 1)),
            ],
            Commitment = .15f,
            Children =
            {
                new SetBotState { BotState = BotStates.Fighting },
                new FindNexus { TargetPosition = place },
                new WalkThere { TargetPosition = place, Range = 5 },
                new SelectorTask
                {
                    new Engage(),
                    FindShooter(spot),
                    new SequenceTask
                    {
                        LookRound(place, spot),
                        new InvertTask { new IsNexusInDanger() },
                        new AllClear(),
                    },
                },
            },
        };

    /// <summary>Looks for an enemy who shoots at a building, which he can do from afar.</summary>
    private static SequenceTask FindShooter(Shared<Vector3> spot) =>
        new()
        {
            new FightRangeEnemy { TargetPosition = spot },
            new WalkThere { TargetPosition = spot, Range = 6 },
        };

    /// <summary>Looks round for enemies who must be here somewhere.</summary>
    private static SequenceTask LookRound(Shared<Vector3> place, Shared<Vector3> spot) =>
        new()
        {
            new DeviateTargetPosition
            {
                // The deviated point goes into spot and place stays as it was, so that repeated
                // rounds circle the same centre instead of drifting away from it.
                TargetPosition = place,
                DeviatedTargetPosition = spot,
                DeviationDistribution = 6,
            },
            new WalkThere { TargetPosition = spot },
        };

    /// <summary>
    /// Strength counts on a scale beyond 1: a strength of 1 scores .2, 2 gives about .53 and 3
    /// gives .85, so a weak bot holds back. An attack on the nexus halves its curve from 1 to .5,
    /// which leaves room for Defend. Once there, the bot fights whoever it can engage, or else
    /// looks round.
    /// </summary>
    private static UtilitySequence Take(Shared<Vector3> place, Shared<Vector3> spot) =>
        new()
        {
            Name = "Take",
            Considerations =
            [
                Weigh<PlaceToTakeConsideration>((0, 0), (1, .85f)),
                Weigh<HealthConsideration>((.4f, 0), (.8f, .9f), (1, 1)),
                Weigh<StrengthConsideration>((1, .2f), (3, .85f), (6, 1)),
                Weigh<NexusAttackedConsideration>((0, 1), (1, .5f)),
            ],
            Commitment = .15f,
            Children =
            {
                new SetBotState { BotState = BotStates.Fighting },
                new FindPlaceToTake { TargetPosition = place },
                new WalkThere { TargetPosition = place, Range = 5 },
                new SelectorTask { new Engage(), LookRound(place, spot) },
            },
        };

    /// <summary>
    /// Needs no shared variable, because Engage is told to go for the nexus itself. A siege of .5
    /// scores 0, .75 scores .4 and 1 scores .8; health has the same curve as in Take.
    /// </summary>
    private static UtilitySequence Storm() =>
        new()
        {
            Name = "Go next door",
            Considerations =
            [
                Weigh<SiegeConsideration>((.5f, 0), (1, .8f), (1.5f, .95f)),
                Weigh<HealthConsideration>((.4f, 0), (.8f, .9f), (1, 1)),
            ],
            Commitment = .2f,
            Children =
            {
                new SetBotState { BotState = BotStates.Fighting },
                new Engage { Whom = Engage.Foe.Nexus },
            },
        };

    /// <summary>
    /// A chance to hire scores .87, just above the .85 at which the leading curves of Take and
    /// PickUp end, and below the .95 of a shop in Sell.
    /// </summary>
    private static UtilitySequence Hire() =>
        new()
        {
            Name = "Hire",
            Considerations = [Weigh<HireConsideration>((0, 0), (1, .87f))],
            Commitment = .2f,
            Children =
            {
                new SetBotState { BotState = BotStates.Upgrading },
                new Hire(),
                new WaitTask { Seconds = .8f },
            },
        };

    /// <summary>A bot doesn't leave money lying about, unless an enemy stands on it.</summary>
    private static UtilitySequence PickUp() =>
        new()
        {
            Name = "Pick up",
            Considerations =
            [
                Weigh<FindsConsideration>((0, 0), (1, .85f)),
                Weigh<ClosestEnemyConsideration>((0, .1f), (.35f, .5f), (.75f, 1)),
            ],
            Children = { new PickUp() },
        };

    /// <summary>
    /// The curve for rocks ends at .6, which keeps digging behind more urgent wishes. A filling
    /// backpack lowers the score slowly up to .7 and then fast: .85 gives .5 and a full one .1, so
    /// that Sell can take over. FindRock has to come first, since GoToRock reads the rock that it
    /// stores. The chance of a short stay at the end breaks up the rhythm of the blows.
    /// </summary>
    private static UtilitySequence Dig(Shared<IDestructableMineable?> rock) =>
        new()
        {
            Name = "Dig",
            Considerations =
            [
                Weigh<RocksLeftConsideration>((0, 0), (1, .6f)),
                Weigh<BackpackLoadConsideration>((0, 1), (.7f, .9f), (1, .1f)),
                Weigh<PeaceConsideration>((0, .1f), (.35f, .3f), (.75f, 1)),
                Weigh<OddsConsideration>((.1f, .5f), (.4f, .9f), (.6f, 1)),
            ],
            Commitment = .1f,
            Children =
            {
                new SetBotState { BotState = BotStates.Mining },
                new FindRock { Rock = rock },
                new GoToRock { Rock = rock },
                new MiningTick { TargetWaitingTime = .8f, Distribution = .3f },
                new Stay
                {
                    Chance = .6f,
                    Min = .2f,
                    Max = .9f,
                },
            },
        };

    /// <summary>
    /// The purse counts for nothing up to .8, .9 gives .3, and 1 gives .6. SellAndUpgrade has to
    /// run first because it sets place. The bot then walks to a point at most 1.6 units from it,
    /// and turns to place rather than to spot, on which it is standing by then.
    /// </summary>
    private static UtilitySequence Sell(Shared<Vector3> place, Shared<Vector3> spot) =>
        new()
        {
            Name = "Sell and buy",
            Considerations =
            [
                Weigh<ShopConsideration>((0, 0), (1, .95f)),
                Weigh<PurseConsideration>((.8f, 0), (1, .6f), (1.7f, .9f), (3, 1)),
            ],
            Commitment = .15f,
            Children =
            {
                new SetBotState { BotState = BotStates.Upgrading },
                new SellAndUpgrade { TargetPosition = place },
                new DeviateTargetPosition
                {
                    TargetPosition = place,
                    DeviatedTargetPosition = spot,
                    MaxDistanceFromTarget = 1.6f,
                },
                new WalkThere { TargetPosition = spot },
                new RepeatTask { Times = 30, Children = { new LookAtPosition { TargetPosition = place } } },
                new WaitTask { Seconds = .8f },
            },
        };

    /// <summary>
    /// The fallback of the tree. Its single point gives .06 whatever the health is, so there is a
    /// wish above 0 even when the others score nothing, and almost any other wish beats it. Raising
    /// this value would make bots idle when they have work to do. Both ways through the selector
    /// set place, which the steps after it read.
    /// </summary>
    private static UtilitySequence Wait(Shared<Vector3> place, Shared<Vector3> spot) =>
        new()
        {
            Name = "Wait",
            Considerations = [Weigh<HealthConsideration>((0, .06f))],
            Children =
            {
                new SetBotState { BotState = BotStates.Idle },
                new SelectorTask
                {
                    // With nothing left to dig, a bot sells the little that it has.
                    new SequenceTask
                    {
                        // A tenth is enough here, while Sell asks for a purse of more than .8. If
                        // the backpack holds less, this sequence fails and the selector goes on to
                        // BotIdleNode.
                        new IsBackpackIsFull { FullPercent = .1f },
                        new SellAndUpgrade { TargetPosition = place },
                    },
                    new BotIdleNode { TargetPosition = place },
                },
                new DeviateTargetPosition
                {
                    TargetPosition = place,
                    DeviatedTargetPosition = spot,
                    DeviationDistribution = 2,
                },
                // The bot is in no hurry, and need not arrive.
                new SetTargetPosition { TargetPosition = spot },
                new RepeatTask { Times = 60, Children = { new SetMovement() } },
                new Stay
                {
                    Chance = .1f,
                    Min = 1,
                    Max = 3,
                },
            },
        };

    /// <summary>
    /// Points are pairs of the measured value and its score, listed in rising order of the first,
    /// with straight lines between them: (.2, .97) and (.34, .8) give .885 at .27. Measured values
    /// may exceed 1 where a consideration does, while the scores here stay between 0 and 1. The
    /// new() constraint is what allows the consideration to be created here.
    /// </summary>
    private static T Weigh<T>(params ReadOnlySpan<(float Measured, float Score)> curve)
        where T : Consideration, new() => new() { ResponseCurve = Curve.Linear(curve) };
}
