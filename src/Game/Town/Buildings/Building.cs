using Oskel;
using Torvik.Cameras;
using Torvik.Conditions;
using Torvik.Places;

namespace Torvik.Town.Buildings;

/// <summary>
/// A building that the town does not have at first. When it is built, it rises out of the ground piece by piece, and
/// then stays for good.
/// </summary>
public sealed class Building : Component
{
    /// <summary>Seconds in which one piece rises.</summary>
    private const float RiseTime = .8f;

    /// <summary>Seconds between two pieces of a building, and the longest time from the first to the last.</summary>
    private const float Apart = .16f;
    private const float LongestRow = 1.3f;
    private const float FlatAtFirst = .04f;

    /// <summary>The distance from its middle within which a piece may bar the way.</summary>
    private const float Reach = 5;

    /// <summary>How strongly the picture shakes: a little more than at a heavy footstep.</summary>
    private const float Rumble = 1.4f;

    private Building? _successor;

    /// <summary>The saved condition that it has been built.</summary>
    public required GenericCondition IsBuiltCondition { get; init; }

    /// <summary>The object whose children rise one after the other.</summary>
    public required GameObject BuiltObject { get; init; }

    /// <summary>True if it is there from the start. Its condition counts as met then.</summary>
    public bool IsBuiltByDefault { get; set; }

    /// <summary>A factor on the speed at which it rises.</summary>
    public float BuildSpeedMultiplier { get; set; } = 1;

    /// <summary>Objects that are only there until it is built.</summary>
    public GameObject[] NotBuiltObjects { get; set; } = [];

    /// <summary>An earlier building that makes room for this one.</summary>
    public Building? Replaces { get; set; }

    /// <summary>Particles where a piece comes out of the ground.</summary>
    public ParticleSystem? BuildParticle { get; set; }

    /// <summary>Particles when everything has risen.</summary>
    public ParticleSystem? Confetti { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Cheer { get; set; }

    /// <summary>Shows the building as it rises.</summary>
    public GreatMoment? Moment { get; set; }

    /// <summary>Raised when everything has risen.</summary>
    public Signal OnBuilt { get; } = [];

    [Runtime]
    public bool IsBuilt { get; private set; }

    private float RiseSeconds => RiseTime / BuildSpeedMultiplier;

    /// <summary>Saves that it was built, and lets it rise.</summary>
    public void Build()
    {
        IsBuiltCondition.SetMetStatus(true);
        BuildWithoutSaving();
    }

    /// <summary>Lets it rise: dust, hammers, one piece after the other, then confetti.</summary>
    public void BuildWithoutSaving()
    {
        SetAsBuilt();
        ShowIt();
        Sound.OrNull()?.PlaySound();
        CameraRig.Main?.Shake(Rumble, .5f);
        var things = BuiltObject.Transform.Children;
        var apart = MathF.Min(Apart, LongestRow / Math.Max(1, things.Count)) / BuildSpeedMultiplier;
        for (var i = 0; i < things.Count; i++)
            RaiseOne(things[i], i * apart);
        Later((things.Count * apart + RiseSeconds) * .8f, Celebrate);
    }

    /// <summary>Shows it as built at once.</summary>
    public void SetAsBuilt()
    {
        IsBuilt = true;
        if (Replaces.Exists())
        {
            Replaces._successor = this;
            Replaces.ToggleObjects();
        }
        ToggleObjects();
    }

    protected override void OnCreate()
    {
        if (IsBuiltByDefault)
            IsBuiltCondition.SetMetStatus(true);
        if (IsBuiltCondition.IsMet)
            SetAsBuilt();
        else
            ToggleObjects();
    }

    private void ToggleObjects()
    {
        BuiltObject.Active = IsBuilt && _successor is null;
        foreach (var before in NotBuiltObjects)
            before.Active = !IsBuilt;
    }

    /// <summary>Shows it solid, even where it hides the player: now it is what he looks at.</summary>
    private void ShowIt()
    {
        if (!Moment.Exists())
            return;

        Moment.Show();
        if (GetInParents<SeeThrough>() is not { } thinning)
            return;
        thinning.Enabled = false;
        Later(Moment.Duration, () => thinning.Enabled = true);
    }

    private void RaiseOne(Transform thing, float delay)
    {
        var size = thing.LocalScale;
        thing.LocalScale = size * new Vector3(1, FlatAtFirst, 1);
        thing.ScaleTo(size, RiseSeconds).SetDelay(delay).SetEase(Ease.OutBack);
        Later(delay, () => BlowDust(thing.Position));
    }

    private void BlowDust(Vector3 place)
    {
        if (!BuildParticle.Exists())
            return;

        BuildParticle.Transform.Position = place;
        BuildParticle.Play();
    }

    private void Celebrate()
    {
        Confetti.OrNull()?.Play();
        Cheer.OrNull()?.PlaySound();
        foreach (var ground in Game.Current.Scenes.FindAll<NavSurface>())
        foreach (var thing in BuiltObject.Transform.Children)
            if (ground.Bounds.Contains(thing.Position))
                ground.Rebuild(Bounds.Around(thing.Position, new(Reach)));
        OnBuilt.Raise();
    }
}
