/*
 * Keeps the last picture that a driver showed, so that it can fade out after the driver is gone.
 * Show stores the clips and sets the hold to full; Release clears only the driver, and FadeOut
 * then lowers the hold step by step while BlendInto goes on laying the stored picture over the
 * pose. Forget drops the hold at once, without a fade.
 */
namespace Engine;

/// <summary>What a timeline makes an animator show, and how it lets go of it again.</summary>
internal sealed class DrivenPose
{
    private const float ReleaseSeconds = .2f;

    private Clip? _under;
    private double _underPhase;
    private Clip? _clip;
    private double _phase;
    private float _mix;
    private float _hold;

    public object? Driver { get; private set; }

    public void Show(object driver, Clip? under, double underPhase, Clip clip, double phase, float mix)
    {
        Driver = driver;
        (_under, _underPhase) = (under, underPhase);
        (_clip, _phase, _mix) = (clip, phase, mix);
        _hold = 1;
    }

    public void Release() => Driver = null;

    public void Forget()
    {
        Driver = null;
        _hold = 0;
    }

    /// <returns>True while the last picture still fades.</returns>
    public bool FadeOut(float seconds)
    {
        if (_hold <= 0)
            return false;

        // A step of 0.05 s takes a quarter off, so a full hold lasts four such steps.
        _hold = Math.Max(0, _hold - seconds / ReleaseSeconds);
        return true;
    }

    public void BlendInto(Pose pose, Pose buffer, Pose second)
    {
        if (_clip is not { HasPose: true } || _hold <= 0)
            return;

        _clip.Sample(_phase, buffer);
        if (_mix < 1 && _under is { HasPose: true })
        {
            _under.Sample(_underPhase, second);
            second.Blend(buffer, _mix);
            buffer = second;
        }
        pose.Blend(buffer, E.IO(_hold));
    }
}
