namespace Torvik.Content.Bosses;

/// <summary>Lets its figure fall apart into paper moths, fly there, and come together again.</summary>
public sealed class MothForm : Component
{
    /// <summary>World units a second.</summary>
    private const float Speed = 17;

    public required GameObject Body { get; init; }

    /// <summary>The moths that are seen while it flies.</summary>
    public required GameObject Moths { get; init; }

    public void Change(bool isFlying)
    {
        Body.Active = !isFlying;
        Moths.Active = isFlying;
        Pools.Get(TitheEffects.FlurryPool, at: Transform.Position + Vector3.UnitY);
    }

    /// <param name="traveller">The object to which the figure belongs.</param>
    public IEnumerator<Wait> Fly(Transform traveller, Vector3 to)
    {
        var body = Need<Animator>();
        body.Play(TitheMoves.Scatter, fade: .05f);
        yield return Wait.Seconds(TitheClips.Scatter.Length);
        try
        {
            Change(isFlying: true);
            while (Vectors.FlatDistance(traveller.Position, to) > .1f)
            {
                traveller.Position = traveller.Position.MoveTowards(to, Speed * Time.Delta);
                yield return Wait.Frame;
            }
        }
        finally
        {
            Change(isFlying: false);
        }
        body.Play(TitheMoves.Gather);
    }

    protected override void OnEnable()
    {
        Body.Active = true;
        Moths.Active = false;
    }
}
