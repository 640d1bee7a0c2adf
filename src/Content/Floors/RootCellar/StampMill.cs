/*
 * Adds a stamp and a wheel beneath its own object once. Each enabling then sets the wheel spinning
 * and starts a loop that drops the stamp, sounds the blow as the fall ends and lifts the stamp
 * again.
 */
using Oskel;

namespace Torvik.Content.Floors;

/// <summary>Makes a mill stamp: nobody has told it that the office is closed.</summary>
public sealed class StampMill : Component
{
    private const float Fall = .28f;
    private const float Hold = .2f;
    private const float Rest = 1.5f;

    private readonly GameObject _stamp = new("Stamp") { new MeshRenderer { Model = RootCellar.StampMillStamp } };
    private readonly GameObject _wheel = new("Wheel", at: RootCellar.StampWheelPlace)
    {
        new MeshRenderer { Model = RootCellar.StampMillWheel },
    };

    public required OskelSoundSourceCompatibilityWrapper Blow { get; init; }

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

    private IEnumerator<Wait> Stamp()
    {
        while (true)
        {
            // The tween runs beside the loop and does not hold it up, so each wait repeats the
            // tween's length. One round takes .28 + .2 + 1.5 = 1.98 seconds.
            _stamp.Transform.LocalMoveYTo(-RootCellar.StampTravel, Fall).SetEase(Ease.InQuad);
            yield return Wait.Seconds(Fall);
            Blow.PlaySound();
            yield return Wait.Seconds(Hold);
            _stamp.Transform.LocalMoveYTo(0, Rest);
            yield return Wait.Seconds(Rest);
        }
    }
}
