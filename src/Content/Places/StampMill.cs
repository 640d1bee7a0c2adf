/*
 * Hangs a stamp and a wheel under its object and keeps both moving while enabled: the wheel turns
 * by one tween, the stamp by a coroutine that starts a fall and a rise in turn and waits out each.
 */
using Torvik.Content.Models;

namespace Torvik.Content.Places;

/// <summary>Makes a mill stamp: nobody has told it that the office is closed.</summary>
public sealed class StampMill : Component
{
    const float Fall = .28f;
    const float Rest = 1.5f;

    readonly GameObject _stamp = new("Stamp") { new MeshRenderer { Model = RootCellar.StampMillStamp } };
    readonly GameObject _wheel = new("Wheel", at: RootCellar.StampWheelPlace)
    {
        new MeshRenderer { Model = RootCellar.StampMillWheel },
    };

    protected override void OnCreate()
    {
        GameObject.Add(_stamp);
        GameObject.Add(_wheel);
    }

    protected override void OnEnable()
    {
        _wheel.Transform.Spin(new(-70, 0, 0));
        Run(Stamp());
    }

    protected override void OnDisable()
    {
        Tween.KillAll(_wheel.Transform);
        Tween.KillAll(_stamp.Transform);
    }

    IEnumerator<Wait> Stamp()
    {
        while (true)
        {
            _stamp.Transform.LocalMoveYTo(-RootCellar.StampTravel, Fall).SetEase(Ease.InQuad);
            // The .2 is a pause at the bottom: .48 seconds pass before the rise, so a whole stroke
            // takes 1.98.
            yield return Wait.Seconds(Fall + .2f);
            _stamp.Transform.LocalMoveYTo(0, Rest);
            yield return Wait.Seconds(Rest);
        }
    }
}
