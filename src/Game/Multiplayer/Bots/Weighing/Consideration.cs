namespace Torvik.Multiplayer;

/// <summary>
/// One thing that a bot weighs. A value is measured, and a curve says how much it speaks for an action.
/// </summary>
public abstract class Consideration : ConfigAsset
{
    /// <summary>The score for each measured value.</summary>
    public Curve ResponseCurve { get; set; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>The last score, from 0 to 1, whichever bot it was for.</summary>
    [Runtime]
    public float Score { get; protected set; }

    /// <param name="gameObject">The object of the bot.</param>
    public virtual float ScoreConsideration(GameObject gameObject) => Score = Respond(Calculate(gameObject));

    public void SetResponseCurve(Curve curve) => ResponseCurve = curve;

    /// <returns>The value for the curve.</returns>
    protected abstract float Calculate(GameObject gameObject);

    protected float Respond(float measured) => Math.Clamp(ResponseCurve.At(measured), 0, 1);

    protected static Bot BotOf(GameObject gameObject) => gameObject.Need<Bot>();
}
