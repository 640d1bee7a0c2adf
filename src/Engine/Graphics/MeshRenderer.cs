namespace Engine;

/// <summary>Shows a model where its object stands.</summary>
public class MeshRenderer : Component
{
    internal static readonly PerGame<List<MeshRenderer>> Shown = new(() => []);

    public Model? Model { get; set; }

    /// <summary>Colours the parts of the model that are made to be tinted.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>0 to 1: towards a white flash, for hits.</summary>
    public float Flash { get; set; }

    /// <summary>Multiplies what glows by itself.</summary>
    public float Glow { get; set; } = 1;

    public bool CastsShadow { get; set; } = true;

    protected override void OnEnable() => Shown.Value.Add(this);

    protected override void OnDisable() => Shown.Value.Remove(this);
}

/// <summary>Shows a model that bends with the joints of the animator on or above its object.</summary>
public class SkinnedRenderer : MeshRenderer;
