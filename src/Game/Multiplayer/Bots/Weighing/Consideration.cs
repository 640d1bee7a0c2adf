namespace Torvik.Multiplayer;

/// <summary>One thing that a bot weighs. Something is measured, and a curve says how much speaks for it.</summary>
public abstract class Consideration : ConfigAsset
{
    /// <summary>From what was measured to a score.</summary>
    public Curve ResponseCurve { get; set; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>0 to 1, as it was weighed last, whoever asked.</summary>
    [Runtime]
    public float Score { get; protected set; }

    /// <param name="gameObject">The bot's.</param>
    public virtual float ScoreConsideration(GameObject gameObject) => Score = Respond(Calculate(gameObject));

    public void SetResponseCurve(Curve curve) => ResponseCurve = curve;

    /// <returns>What goes into the curve.</returns>
    protected abstract float Calculate(GameObject gameObject);

    protected float Respond(float measured) => Math.Clamp(ResponseCurve.At(measured), 0, 1);

    protected static Bot BotOf(GameObject gameObject) => gameObject.Need<Bot>();
}
