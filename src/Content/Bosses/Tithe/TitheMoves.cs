/*
 * Names the animator's states and builds the one controller that TitheFigures gives to Lord Tithe
 * and his copies alike. Attacks play a state by its name; a blow runs its clip and then goes back
 * to Move by itself. Death can break in on any state and leads to WrittenOff, which has no
 * transition out and puts the net on his head.
 */
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>The states of the animator that Lord Tithe's attacks ask for. His copies have the same.</summary>
internal static class TitheMoves
{
    public const string Levy = "Levy";
    public const string Scoop = "Scoop";
    public const string Catch = "Catch";
    public const string Counts = "Counts";
    public const string Scatter = "Scatter";
    public const string Gather = "Gather";
    public const string Triplicate = "Triplicate";
    public const string Hurt = "Hurt";

    /// <summary>World units a second.</summary>
    public const float Speed = 5.5f;

    /// <summary>
    /// Entering Death clears the parameter that Any listens to; left set, it could start Death over
    /// again. Scatter is no blow: nothing here leads from its end back to Move.
    /// </summary>
    public static readonly AnimatorController Controller = new()
    {
        ["Move"] = new(Blend.Line(EnemyParameters.MoveSpeed, (0, TitheClips.Hover), (Speed, TitheClips.Glide))),
        [Levy] = Blow(TitheClips.Levy),
        [Scoop] = Blow(TitheClips.Scoop),
        [Catch] = Blow(TitheClips.Catch),
        [Counts] = Blow(TitheClips.Counts),
        [Scatter] = new(TitheClips.Scatter),
        [Gather] = Blow(TitheClips.Gather),
        [Triplicate] = Blow(TitheClips.Triplicate),
        [Hurt] = Blow(TitheClips.Hurt),
        ["Death"] = new(TitheClips.LosesNet, enter: static body => body.Set(EnemyParameters.Death, false))
        {
            { When.End, "WrittenOff", 0 },
        },
        ["WrittenOff"] = new(
            TitheClips.WrittenOff,
            enter: static body => Wear(body, isOnHead: true),
            exit: static body => Wear(body, isOnHead: false)
        ),
        Any = { { EnemyParameters.Death, "Death", .1f } },
    };

    private static AnimState Blow(Clip clip) => new(clip) { { When.End, "Move", .15f } };

    /// <summary>Shows the net on his head or in his hand.</summary>
    private static void Wear(Animator animator, bool isOnHead)
    {
        foreach (var renderer in animator.GetAllInChildren<SkinnedRenderer>(inactive: true))
        {
            // The two nets are told apart by their models, and one goes on as the other goes off.
            // The renderer of the body matches neither and is left alone.
            if (renderer.Model == Tithe.Net)
                renderer.Enabled = !isOnHead;
            else if (renderer.Model == Tithe.NetOnHead)
                renderer.Enabled = isOnHead;
        }
    }
}
