using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>What lies over the world during a match. Each part is seen while there is something to tell.</summary>
/// <param name="Fellows">The others.</param>
/// <param name="Nexuses">What is defended; the player's own first.</param>
/// <param name="Places">Those that can be taken over.</param>
/// <param name="TakenOver">How far the player is with taking over the place where he stands, from 0 to 1.</param>
public sealed record MatchView(
    IReadOnlyList<FellowView> Fellows,
    IReadOnlyList<NexusView> Nexuses,
    WavesView? Waves = null,
    IReadOnlyList<PlaceView>? Places = null,
    float TakenOver = 0
);

/// <param name="Player">Number in the match: two may look and be called the same.</param>
/// <param name="Health">From 0 to 1.</param>
/// <param name="BackIn">Whole seconds until somebody who has fainted is back.</param>
/// <param name="IsGone">He has left and won't come back.</param>
/// <param name="IsLost">His game was lost. The match keeps a place for him.</param>
public sealed record FellowView(
    int Player,
    PlayerFace Face,
    float Health,
    int? BackIn = null,
    bool IsGone = false,
    bool IsLost = false
)
{
    /// <summary>Everybody else who plays, stand-ins too.</summary>
    public static IReadOnlyList<FellowView> Others =>
        [.. IAvatar.All.Where(static one => !one.HasInputAuthority).Select(Of)];

    private static FellowView Of(IAvatar fellow, int number) =>
        fellow.HasGone
            ? new(number, PlayerFace.Of(fellow), Health: 0, IsGone: fellow.HasGivenUp, IsLost: !fellow.HasGivenUp)
            : new(
                number,
                PlayerFace.Of(fellow),
                Math.Max(0, fellow.GameObject.Need<IHealth>().Percent),
                fellow.GameObject.Need<IPlayerRespawnBehaviour>() is { SecondsLeft: > 0 and var left }
                    ? (int)MathF.Ceiling(left)
                    : null
            );
}

/// <param name="Name">Text key, as in "barnabys_till".</param>
/// <param name="Icon">As in "till".</param>
/// <param name="Health">From 0 to 1.</param>
/// <param name="Team">Null where all defend the same.</param>
/// <param name="IsTheirs">It is to fall.</param>
/// <param name="IsStruck">Else it loses what it loses by itself.</param>
public sealed record NexusView(
    string Name,
    string Icon,
    float Health,
    int? Team = null,
    bool IsTheirs = false,
    bool IsStruck = true
);

/// <param name="Count">All of them; the last one is a boss.</param>
/// <param name="Come">How many have come.</param>
/// <param name="Beaten">How many of them are beaten.</param>
/// <param name="NextIn">Whole seconds until the next one; null while that isn't known.</param>
public sealed record WavesView(int Count, int Come, int Beaten, int? NextIn = null)
{
    public bool IsBossNext => Come == Count - 1;
}

/// <param name="Number">Its place among all.</param>
/// <param name="Owner">Team; null for nobody.</param>
/// <param name="Taker">Team that is taking it over.</param>
/// <param name="Taken">How far it is, from 0 to 1.</param>
public sealed record PlaceView(int Number, int Level, int? Owner, int? Taker = null, float Taken = 0);
