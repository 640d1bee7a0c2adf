using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>
/// Throws a thread down a lane. A player whom it catches is tied up and reeled in, and free again beside her.
/// </summary>
public sealed class BindAttack : SpecialAttack
{
    private const float Length = 17;
    private const float Width = 2.6f;
    private const float Haste = 11;
    private const float SecondsBound = 1.1f;
    private const float Rest = .6f;

    /// <summary>Seconds for which the thread is seen if it has caught nobody.</summary>
    private const float SecondsSeen = .2f;

    /// <summary>
    /// The distance to which the player is reeled in. If he is quick, he gets out of reach of her pins from there.
    /// </summary>
    private const float Nearest = 5;
    private const float ChestHeight = 1.6f;

    public required Line Thread { get; init; }

    public Signal OnBound { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        var lane = Mark(AttackShape.Lane(Length, Width));
        yield return WindUp(TangleMoves.Wind, TangleMoves.Fling, TangleClips.FlingLetsGo, seconds: 1.25f, lane);
        var isCaught = lane.Strike(Hit) && Target.GameObject.Get<PlayerFacade>() is { Health.IsDead: false };
        var end = lane.End;
        lane.Hide();
        yield return Wait.For(isCaught ? Reel(Target.GameObject.Need<PlayerFacade>()) : Miss(end));
        yield return Wait.Seconds(isCaught ? Rest : Rest - SecondsSeen);
    }

    /// <summary>Shows the thread to a player who has got out of its way.</summary>
    private IEnumerator<Wait> Miss(Vector3 end)
    {
        var chest = new Vector3(0, ChestHeight, 0);
        Thread.Enabled = true;
        try
        {
            Thread.Set(Transform.Position + chest, end + chest);
            yield return Wait.Seconds(SecondsSeen);
        }
        finally
        {
            Thread.Enabled = false;
        }
    }

    private IEnumerator<Wait> Reel(PlayerFacade player)
    {
        var figure = player.CharacterModel!;
        var bonds = new SkinnedRenderer { Model = TangleThings.Bonds };
        var struggle = new TimelinePlayer
        {
            Timeline = new Timeline(SecondsBound)
            {
                new AnimationTrack("Digger", figure) { { 0, TangleClips.Bound, SecondsBound } },
            },
        };
        figure.Add(bonds);
        GameObject.Add(struggle);
        var hold = Hold(player);
        OnBound.Raise();
        try
        {
            struggle.Play();
            Thread.Enabled = true;
            for (var time = 0f; time < SecondsBound; time += Time.Delta)
            {
                var chest = new Vector3(0, ChestHeight, 0);
                Thread.Set(Transform.Position + chest, player.Transform.Position + chest);
                if (Vectors.FlatDistance(Transform.Position, player.Transform.Position) > Nearest)
                    Pull(player.Transform);
                yield return Wait.Frame;
            }
        }
        finally
        {
            Thread.Enabled = false;
            struggle.Stop();
            struggle.Destroy();
            bonds.Destroy();
            hold.Dispose();
        }
        Pools.Get(TangleEffects.UntiedPool, at: player.Transform.Position + new Vector3(0, ChestHeight, 0));
    }

    private void Pull(Transform player)
    {
        var place = player.Position.MoveTowards(Transform.Position, Haste * Time.Delta);
        Game.Current.Navigation.Walk(player.Position, place, out var reached);
        player.Position = reached with { Y = player.Position.Y };
    }
}
