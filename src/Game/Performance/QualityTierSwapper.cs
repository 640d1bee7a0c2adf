namespace Torvik.Performance;

/// <summary>Gives the component beside it what belongs to the quality of the picture, and another thing when that changes.</summary>
public abstract class QualityTierSwapper<TTarget, T> : Component
    where TTarget : class
{
    /// <summary>From the lowest quality up. Those above the last have the last.</summary>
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

/// <summary>For models that need more than the fineness that all models have for each quality.</summary>
public sealed class QualityMeshSwapper : QualityTierSwapper<MeshRenderer, Model?>
{
    protected override void Swap(MeshRenderer target, Model? data) => target.Model = data;
}

/// <summary>How far a camera sees. The rig asks its virtual one, so it stands beside that.</summary>
public sealed class QualityRenderingDistances : QualityTierSwapper<VirtualCamera, float>
{
    private static readonly PerGame<(float Start, float End)?> LastFog = new();

    private LookChange? _fog;
    private float _farClipPlane;

    /// <summary>Hides the end of the view in fog.</summary>
    public bool ApplyToFog { get; init; }

    /// <summary>Where the fog begins, as a share of the view.</summary>
    public float FogLength { get; init; } = .5f;

    /// <summary>Where fog has to lie to hide the end of the latest view; null before the first.</summary>
    public static (float Start, float End)? Fog => LastFog.Value;

    /// <summary>As far as the camera was made to see.</summary>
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
