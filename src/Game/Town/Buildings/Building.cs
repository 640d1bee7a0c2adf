using Oskel;
using Torvik.Cameras;
using Torvik.Conditions;
using Torvik.Places;

namespace Torvik.Town.Buildings;

/// <summary>
/// Something that the town does not have at first. Once it is built, it rises out of the ground piece by piece, and stands
/// there for good.
/// </summary>
public sealed class Building : Component
{
    /// <summary>Seconds in which one thing rises.</summary>
    private const float RiseTime = .8f;

    /// <summary>Seconds from one thing of a building to the next, but never more than that for all.</summary>
    private const float Apart = .16f;
    private const float LongestRow = 1.3f;
    private const float FlatAtFirst = .04f;

    /// <summary>Distance from its middle within which a thing may bar the way.</summary>
    private const float Reach = 5;

    /// <summary>Somewhat more than a heavy footstep.</summary>
    private const float Rumble = 1.4f;

    private Building? _successor;

    /// <summary>Saved: it has been built.</summary>
    public required GenericCondition IsBuiltCondition { get; init; }

    /// <summary>Its children rise one after the other.</summary>
    public required GameObject BuiltObject { get; init; }

    /// <summary>It stands from the start, and whoever asks its condition hears so.</summary>
    public bool IsBuiltByDefault { get; set; }

    /// <summary>How much faster than others it rises.</summary>
    public float BuildSpeedMultiplier { get; set; } = 1;

    /// <summary>Only there before.</summary>
    public GameObject[] NotBuiltObjects { get; set; } = [];

    /// <summary>What stood here before and makes room.</summary>
    public Building? Replaces { get; set; }

    /// <summary>Plays where a thing comes out of the ground.</summary>
    public ParticleSystem? BuildParticle { get; set; }

    /// <summary>Plays once all stands.</summary>
    public ParticleSystem? Confetti { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Cheer { get; set; }

    /// <summary>Looks there as they rise.</summary>
    public GreatMoment? Moment { get; set; }

    /// <summary>All of it stands.</summary>
    public Signal OnBuilt { get; } = [];

    [Runtime]
    public bool IsBuilt { get; private set; }

    private float RiseSeconds => RiseTime / BuildSpeedMultiplier;

    /// <summary>Saves it and lets it rise.</summary>
    public void Build()
    {
        IsBuiltCondition.SetMetStatus(true);
        BuildWithoutSaving();
    }

    /// <summary>Dust, hammers, one thing after the other, then confetti.</summary>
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

    /// <summary>Shows it as it is, without a moment.</summary>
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

    /// <summary>Solid, even where it hides the player: now it is what he looks at.</summary>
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
