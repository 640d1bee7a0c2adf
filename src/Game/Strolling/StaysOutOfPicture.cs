using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Strolling;

/// <summary>
/// Makes its object transparent while it is between the player and a camera that has come near him, such as at a
/// counter or when he tries on clothes. It does the same between the player and the counter.
/// </summary>
public sealed class StaysOutOfPicture : Component
{
    /// <summary>How near to the line of sight it has to be on the ground, in world units.</summary>
    private const float Aside = 3;

    /// <summary>How far behind the player it still counts, in world units.</summary>
    private const float Behind = 2;
    private const float FadesPerSecond = 3;

    private SkinnedRenderer _body = null!;

    protected override void OnCreate() => _body = Need<SkinnedRenderer>();

    protected override void OnFrame() =>
        _body.Visibility = Numbers.MoveTowards(_body.Visibility, IsInTheWay() ? 0 : 1, FadesPerSecond * Time.Delta);

    private bool IsInTheWay()
    {
        if (Camera.Main is not { } camera || PlayerFacade.Instance is not { } player)
            return false;

        var eye = camera.Transform.Position;
        if (!SeeThrough.IsPortrait(eye, player.Transform.Position))
            return false;

        var sight = (player.Transform.Position - eye).Flat();
        var place = (Transform.Position - eye).Flat();
        var part = Vector3.Dot(place, sight) / sight.LengthSquared();
        return part > 0 && part < 1 + Behind / sight.Length() && Vector3.Distance(place, sight * part) < Aside;
    }
}
