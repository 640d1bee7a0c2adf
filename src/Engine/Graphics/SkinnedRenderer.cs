namespace Engine;

/// <summary>Shows a model that bends with the joints of the animator on or above its object.</summary>
public class SkinnedRenderer : MeshRenderer
{
    private Animator? _animator;

    /// <summary>
    /// Half the size of the box round its object that tells whether a camera sees it. Null takes the box of its model,
    /// with room for arms and weapons.
    /// </summary>
    public Vector3? HalfSize { get; set; }

    /// <summary>Null shows the model as it was built.</summary>
    [Runtime]
    public Animator? Animator => _animator.Exists() ? _animator : _animator = GameObject.GetInParents<Animator>(true);

    protected override void OnEnable()
    {
        base.OnEnable();
        _animator = null;
    }
}
