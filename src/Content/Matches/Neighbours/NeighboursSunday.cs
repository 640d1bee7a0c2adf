using Torvik.Combat;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Shows a player how the match against the neighbours goes. It decides nothing: all that it shows is known to all
/// games.
/// </summary>
public sealed class NeighboursSunday : Component
{
    private const float SecondsBetweenLooks = .1f;
    private const string RingName = "Side";

    /// <summary>Seconds until the first hint. By then the first ore is in the barrow.</summary>
    private const float SecondsToFirstHint = 25;

    /// <summary>
    /// Seconds for which a blow is remembered: the blow and the health that it takes may arrive one after the other.
    /// </summary>
    private const float SecondsOfBlow = .5f;

    private List<CaptureSystemFacade> _places = [];
    private readonly Dictionary<CaptureSystemFacade, int> _owners = [];
    private readonly Dictionary<NexusBuilding, double> _blows = [];
    private List<Firewood> _fires = [];
    private bool _isWoodKnownLow;
    private bool _isForsaken;

    public required GameObject Street { get; init; }
    public required MatchHudView Hud { get; init; }
    public required BackCounter Back { get; init; }

    private static int Ours => TeamManager.Instance.LocalPlayerTeam;

    private bool IsWoodLow => _fires.Exists(static fire => fire.IsLow);

    protected override void OnCreate() => TeamManager.Instance.OnPlayerTeamChanged += GoToOwnGarden;

    protected override void OnStart()
    {
        _places = Street.GetAllInChildren<CaptureSystemFacade>();
        _fires = Street.GetAllInChildren<Firewood>();
        foreach (var kettle in Street.GetAllInChildren<BoilingKettle>())
            kettle.BoiledOver += () =>
                PassingNote.Instance?.Say(
                    // When wood is low, the kettle boils over with nobody near, and a stove that is well defended goes
                    // out too.
                    IsWoodLow ? "wood_is_low"
                    : kettle.Need<ITeamMember>().Team == Ours ? "our_kettle_boils"
                    : "their_kettle_boils"
                );
        foreach (var stove in Street.GetAllInChildren<NexusBuilding>())
            stove.Need<IHittable>().HitEvent += hit =>
            {
                if (hit.DamageDealt > 0)
                    _blows[stove] = Time.Now;
            };
        Run(Day());
    }

    protected override void OnDestroy() => TeamManager.Instance.OnPlayerTeamChanged -= GoToOwnGarden;

    private IEnumerator<Wait> Day()
    {
        Hud.Show(new([], []));
        yield return Wait.Until(static () => PlayerFacade.InstanceExists);
        var flow = NetworkMapGameFlow.Instance!;
        Later(SecondsToFirstHint, static () => PassingNote.Instance?.SayOnce("washing_is_for"));
        while (!flow.IsOver)
        {
            Hud.Show(Look());
            TellNews();
            Back.CountIfDown();
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
        Back.End();
        Hud.Show(Look());
    }

    private MatchView Look() =>
        new(
            FellowView.Others,
            [.. NexusManager.Instance!.Nexuses.OrderBy(static stove => stove.TeamMember.Team != Ours).Select(Look)],
            Places: [.. _places.Select(Look)],
            TakenOver: TakenOver()
        );

    private NexusView Look(NexusBuilding stove)
    {
        var isTheirs = stove.TeamMember.Team != Ours;
        return new(
            isTheirs ? "their_stove" : "our_stove",
            "stove",
            Math.Max(0, stove.Health.Percent),
            stove.TeamMember.Team,
            isTheirs,
            IsStruck: _blows.TryGetValue(stove, out var last) && Time.Now - last < SecondsOfBlow
        );
    }

    private static PlaceView Look(CaptureSystemFacade place, int number) =>
        new(
            number,
            place.Level,
            place.Team == TeamManager.NeutralTeam ? null : place.Team,
            place.Progress > 0 ? place.Taker : null,
            place.Progress
        );

    /// <summary>How far the player has taken over the place at which he stands.</summary>
    private float TakenOver()
    {
        if (PlayerFacade.Instance is not { Health.IsDead: false } player)
            return 0;

        foreach (var place in _places)
            if (
                place.Progress > 0
                && place.Taker == Ours
                && Vectors.FlatDistance(place.Transform.Position, player.Transform.Position) < WashingPlaces.Radius * 2
            )
                return place.Progress;
        return 0;
    }

    private void TellNews()
    {
        if (!_isWoodKnownLow && IsWoodLow)
        {
            _isWoodKnownLow = true;
            PassingNote.Instance?.Say("wood_is_low");
        }
        // To a player who comes back late, his own stove seems forsaken for a moment. So only the neighbours' counts.
        var isForsaken = _fires.Exists(static fire => fire.IsForsaken && fire.Need<ITeamMember>().Team != Ours);
        if (isForsaken && !_isForsaken)
            PassingNote.Instance?.Say("their_stove_forsaken");
        _isForsaken = isForsaken;
        foreach (var place in _places)
        {
            // A player who comes back has heard of the earlier changes.
            var isNews = _owners.TryGetValue(place, out var before);
            if (isNews && place.Team == before)
                continue;

            _owners[place] = place.Team;
            if (isNews)
                PassingNote.Instance?.Say(place.Team == Ours ? "washing_is_ours" : "washing_is_theirs");
        }
    }

    /// <summary>Colours a player in such a way that his side is seen from the other end of the street.</summary>
    private static void Dress(PlayerFacade player, Color color)
    {
        var ring = player.GameObject.Find(RingName)?.Need<Decal>();
        if (ring is null)
        {
            ring = new Decal { Size = new(1.25f), Hole = .78f };
            player.GameObject.Add(new GameObject(RingName) { ring });
        }
        ring.Color = color.WithAlpha(.85f);
    }

    /// <summary>Sides are given out when everybody has come already, and a garden has the colour of its side.</summary>
    private void GoToOwnGarden(PlayerFacade player, int team)
    {
        Dress(player, Garden.Both[team].Color);
        if (!player.IsLocal)
            return;

        if (TeamColorManager.Instance is { } colors)
            (colors.AllyColor, colors.EnemyColor) = (Garden.Both[team].Color, Garden.Both[1 - team].Color);
        var garden = Garden.Both[team];
        if (player.Transform.Position.X * garden.Side > 0)
            return;
        var start = garden.At(NeighboursPlan.Starts[0]);
        player.OverrideSpawnPoint(new(start.X, .2f, start.Y));
        if (player.Get<SparedOnReturn>() is not { IsBackOnItsFeet: true })
            player.Warp(new(start.X, .2f, start.Y));
    }
}
