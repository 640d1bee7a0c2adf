using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>All that lies over the world during a match. Each part is seen while it has something to show.</summary>
/// <param name="Fellows">The other players.</param>
/// <param name="Nexuses">The buildings that are defended; the player's own comes first.</param>
/// <param name="Places">The places that can be taken over.</param>
/// <param name="TakenOver">How far the player is with taking over the place where he stands, from 0 to 1.</param>
public sealed record MatchView(
    IReadOnlyList<FellowView> Fellows,
    IReadOnlyList<NexusView> Nexuses,
    WavesView? Waves = null,
    IReadOnlyList<PlaceView>? Places = null,
    float TakenOver = 0
);

/// <param name="Player">The number of the player in the match: two may have the same name and picture.</param>
/// <param name="Health">From 0 to 1.</param>
/// <param name="BackIn">Whole seconds until a player who has fainted is back.</param>
/// <param name="IsGone">True if he has left and won't come back.</param>
/// <param name="IsLost">True if his game was lost. The match keeps a place for him.</param>
public sealed record FellowView(
    int Player,
    PlayerFace Face,
    float Health,
    int? BackIn = null,
    bool IsGone = false,
    bool IsLost = false
)
{
    /// <summary>All others who play, stand-ins too.</summary>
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

/// <param name="Name">The text key of its name, as in "barnabys_till".</param>
/// <param name="Icon">The name of its icon, as in "till".</param>
/// <param name="Health">From 0 to 1.</param>
/// <param name="Team">The team that defends it; null where all defend the same.</param>
/// <param name="IsTheirs">True if the player's side has to destroy it.</param>
/// <param name="IsStruck">True if somebody has struck it; otherwise it loses health by itself.</param>
public sealed record NexusView(
    string Name,
    string Icon,
    float Health,
    int? Team = null,
    bool IsTheirs = false,
    bool IsStruck = true
);

/// <param name="Count">The number of all waves; the last one is a boss.</param>
/// <param name="Come">The number of waves that have come.</param>
/// <param name="Beaten">The number of waves that are beaten.</param>
/// <param name="NextIn">Whole seconds until the next wave; null while that isn't known.</param>
public sealed record WavesView(int Count, int Come, int Beaten, int? NextIn = null)
{
    public bool IsBossNext => Come == Count - 1;
}

/// <param name="Number">The number of the place among all.</param>
/// <param name="Owner">The team that owns it; null for nobody.</param>
/// <param name="Taker">The team that is taking it over.</param>
/// <param name="Taken">How much of it is taken over, from 0 to 1.</param>
public sealed record PlaceView(int Number, int Level, int? Owner, int? Taker = null, float Taken = 0);
