namespace Torvik.Performance;

/// <summary>
/// Gives the component beside it what belongs to the present quality of the picture, and changes it with the quality.
/// </summary>
public abstract class QualityTierSwapper<TTarget, T> : Component
    where TTarget : class
{
    /// <summary>
    /// What belongs to each quality, from the lowest up. Qualities beyond the last entry use the last one.
    /// </summary>
    public required IReadOnlyList<T> Tiers { get; init; }

    public void TrySwap() => Swap(Need<TTarget>(), Tiers[Math.Min((int)Display.Current.Quality, Tiers.Count - 1)]);

    protected abstract void Swap(TTarget target, T data);

    protected override void OnEnable()
    {
        Display.Current.QualityChanged += OnQualityLevelChanged;
        TrySwap();
    }

    protected override void OnDisable() => Display.Current.QualityChanged -= OnQualityLevelChanged;

    private void OnQualityLevelChanged(Quality quality) => TrySwap();
}

public sealed class QualityMaterialSwapper : QualityTierSwapper<MeshRenderer, Surface?>
{
    protected override void Swap(MeshRenderer target, Surface? data) => target.Surface = data;
}

/// <summary>For models that need more than the levels of detail that all models have for each quality.</summary>
public sealed class QualityMeshSwapper : QualityTierSwapper<MeshRenderer, Model?>
{
    protected override void Swap(MeshRenderer target, Model? data) => target.Model = data;
}

/// <summary>
/// Sets how far a camera sees. It belongs beside a virtual camera, which the camera rig asks for that distance.
/// </summary>
public sealed class QualityRenderingDistances : QualityTierSwapper<VirtualCamera, float>
{
    private static readonly PerGame<(float Start, float End)?> LastFog = new();

    private LookChange? _fog;
    private float _farClipPlane;

    /// <summary>True to hide the end of the view in fog.</summary>
    public bool ApplyToFog { get; init; }

    /// <summary>Where the fog begins, as a share of the viewing distance.</summary>
    public float FogLength { get; init; } = .5f;

    /// <summary>Where fog has to begin and end to hide the end of the view, as last set; null before that.</summary>
    public static (float Start, float End)? Fog => LastFog.Value;

    /// <summary>Lets the camera see as far as it was made to see.</summary>
    public void Restore()
    {
        _fog?.Undo();
        _fog = null;
        Need<VirtualCamera>().Far = _farClipPlane;
    }

    protected override void OnCreate() => _farClipPlane = Need<VirtualCamera>().Far;

    protected override void OnDisable()
    {
        base.OnDisable();
        Restore();
    }

    protected override void Swap(VirtualCamera target, float data)
    {
        target.Far = data;
        var (start, end) = (data * FogLength, data - 1);
        LastFog.Value = (start, end);
        _fog?.Undo();
        if (ApplyToFog)
            _fog = Looks.Change(look => look with { FogStart = start, FogEnd = end });
    }
}
