/*
 * Draws the objects of one view in separate passes: shadows, solid things, outlines and
 * transparent things. Begin must come first, since it stores the view, look, lights and features
 * that the passes read. Meshes with many copies are drawn straight from their instance lists,
 * while single objects go through UseSingle, which picks a shader and sets its inputs, and then
 * DrawOne. Feature flags choose the shader, and UseScene gives it what the whole scene shares.
 */
namespace Engine.Desktop;

/// <summary>Draws the objects of a picture, many copies of a mesh at once where it can.</summary>
internal sealed class ObjectPainter(ObjectShaders shaders, MeshStore meshes, GridTextures grid)
{
    /// <summary>The shaders that objects need in a fight: they thin out in front of the player, and light up.</summary>
    private static readonly ObjectFeature[] Uses =
    [
        ObjectFeature.None,
        ObjectFeature.Faded,
        ObjectFeature.Skinned,
        ObjectFeature.Skinned | ObjectFeature.Faded,
        ObjectFeature.Skinned | ObjectFeature.OwnSurface,
        ObjectFeature.Skinned | ObjectFeature.OwnSurface | ObjectFeature.Faded,
        ObjectFeature.OwnSurface | ObjectFeature.Outlook,
    ];

    /// <summary>The shaders of figures that fade away and of transparent things.</summary>
    private static readonly ObjectFeature[] TransparentUses =
    [
        ObjectFeature.OwnSurface | ObjectFeature.Blended,
        ObjectFeature.Skinned | ObjectFeature.OwnSurface | ObjectFeature.Blended,
    ];

    /// <summary>
    /// Taken out of the features in TryOut, so that each number of lights can be put in by itself.
    /// </summary>
    private const ObjectFeature AnyLights = ObjectFeature.FourLights | ObjectFeature.EightLights;

    /// <summary>World units in front of a figure in which there is only what it carries itself.</summary>
    private const float OwnThings = 3.5f;

    /// <summary>World units by which an attacker's hands reach into his target.</summary>
    private const float Reach = 1;

    private readonly Matrix4x4[] _joints = new Matrix4x4[(int)J.Count];
    /// <summary>
    /// Lets a single object take the same path as many copies. It is overwritten by each DrawOne,
    /// which works because Draw uploads it at once.
    /// </summary>
    private readonly Matrix4x4[] _one = new Matrix4x4[1];
    private SceneView _view = null!;
    private SceneLook _look = null!;
    private SceneLights _lights = null!;
    private ShadowMap? _shadows;
    private ObjectFeature _features;

    /// <summary>
    /// Begin sets it to 0. It counts draws rather than objects: a transparent object is drawn twice
    /// and adds its triangles twice.
    /// </summary>
    public int DrawnTriangles { get; private set; }

    public void Begin(SceneView view, SceneLook look, SceneLights lights, ShadowMap? shadows, ObjectFeature features)
    {
        _view = view;
        _look = look;
        _lights = lights;
        _shadows = shadows;
        // Lights and shadows become part of the shader choice here, so the passes need not ask for
        // them again.
        _features = features | lights.Feature | (shadows is null ? ObjectFeature.None : ObjectFeature.Shadow);
        DrawnTriangles = 0;
    }

    /// <summary>
    /// Tries out all shaders. The first use of one takes longer than a frame may, even where nothing of it is seen.
    /// </summary>
    public void Prepare()
    {
        // Trying out a shader means drawing something with it, so at least one mesh must be there.
        if (meshes.All.Count == 0)
            return;

        // A matrix of zeros gives every corner the same place. The triangles have no area and
        // leave nothing in the picture.
        _one[0] = default;
        TryOut(Uses);
        DrawState.Blended(_features.HasFlag(ObjectFeature.Coverage));
        TryOut(TransparentUses);
        DrawState.Solid();
    }

    public void DrawShadows(SceneContent content, SceneView sun)
    {
        var shader = shaders.Get(ObjectFeature.DepthOnly);
        shader.Use();
        shader.Set("uViewProjection", sun.Projection);
        shader.Set("uTime", ShaderTime);
        foreach (var mesh in meshes.All)
            mesh.Draw(mesh.Shadows.Items);

        foreach (var item in content.SingleShadows)
        {
            var single = UseSingle(item, ObjectFeature.DepthOnly);
            // UseSingle has just set the projection of the player's view. It has to be replaced by
            // the sun's before the object is drawn.
            single.Set("uViewProjection", sun.Projection);
            DrawOne(item);
        }
    }

    public void DrawSolid(SceneContent content)
    {
        // These go first so that a figure behind them gets its silhouette while the depth holds
        // nothing else. The silhouettes at the end then deal with everything drawn since.
        if (content.SeenThrough.Count > 0)
        {
            DrawSingles(content.SeenThrough);
            // Nothing else is drawn yet, so only these things can cover a figure.
            DrawSilhouettes(content, Reach);
        }
        // DrawMeshes chooses no shader itself and relies on this one. DrawFaded and DrawSingles
        // switch to others, so they have to follow.
        UseScene(_features);
        DrawMeshes(ground: false);
        DrawMeshes(ground: true);
        DrawFaded();
        DrawSingles(content.Singles);
        DrawSilhouettes(content, OwnThings);
    }

    public void DrawOutlines(SceneContent content)
    {
        if (content.Outlined.Count == 0)
            return;

        DrawState.ShowInside(true);
        foreach (var item in content.Outlined)
        {
            var surface = item.Renderer.Surface!;
            // Everything in Outlined must have a surface with an outline, or this throws. The
            // minus sign moves the shape away from the eye, where UseFlat otherwise brings it
            // nearer.
            UseFlat(item, surface.Outline!.Value, surface.OutlineWidth, -surface.OutlineDepth);
            DrawOne(item);
        }
        DrawState.ShowInside(false);
    }

    /// <summary>Each object's depth comes first, so that only its front shows and not every layer of it.</summary>
    public void DrawTransparent(SceneContent content)
    {
        foreach (var item in content.Transparent)
        {
            var features = Features(item);
            DrawState.WriteColor(false);
            // Only the flags for joints and the object's own surface are kept, so the depth gets
            // the same shape inputs as the colour that follows. Lights and fading are dropped.
            UseSingle(item, features & (ObjectFeature.Skinned | ObjectFeature.OwnSurface) | ObjectFeature.DepthOnly);
            DrawOne(item);
            DrawState.WriteColor(true);
            UseSingle(item, features | ObjectFeature.Blended);
            DrawOne(item);
        }
    }

    private void TryOut(ObjectFeature[] uses)
    {
        foreach (
            var lights in (ObjectFeature[])[ObjectFeature.None, ObjectFeature.FourLights, ObjectFeature.EightLights]
        )
        foreach (var use in uses)
        {
            // The & binds before the |: the present light flags are removed first, then those to
            // be tried and the use are added. Seven uses with three light settings make up to 21
            // shaders.
            var features = _features & ~AnyLights | lights | use;
            if (shaders.Has(features))
                continue;

            UseScene(features);
            meshes.All[0].Draw(_one);
        }
    }

    private void DrawSingles(List<SingleObject> items)
    {
        foreach (var item in items)
        {
            UseSingle(item, Features(item));
            DrawOne(item);
        }
    }

    private void DrawSilhouettes(SceneContent content, float nearer)
    {
        if (content.Silhouettes.Count == 0)
            return;

        // All edges are drawn before all fills, in two rounds, so no figure's edge is drawn after
        // the fill of another. A figure without an outline gets only its fill.
        DrawState.DrawCovered(true);
        foreach (var item in content.Silhouettes)
        {
            if (item.Renderer.Surface is not { Outline: { } edge } surface)
                continue;

            UseFlat(item, edge, surface.OutlineWidth, nearer);
            DrawOne(item);
        }
        foreach (var item in content.Silhouettes)
        {
            UseFlat(item, item.Renderer.Surface!.Silhouette!.Value, growth: 0, nearer);
            DrawOne(item);
        }
        DrawState.DrawCovered(false);
    }

    /// <summary>Draws the whole shape in one colour.</summary>
    /// <param name="nearer">World units by which it is moved towards the eye.</param>
    private void UseFlat(in SingleObject item, Color color, float growth, float nearer)
    {
        // Skinned meshes need their outline directions on the card before the flat shader draws
        // them, even when growth is 0. After the first time this call returns at once.
        if (item.IsSkinned)
            item.Mesh.PrepareOutline();
        var shader = UseSingle(item, ObjectFeature.Outline | _features & ObjectFeature.Coverage);
        shader.Set("uOutlineWidth", growth);
        shader.Set("uOutlineColor", color.Rgb);
        shader.Set("uMiddle", item.Mesh.Mesh.Centre);
        shader.Set("uEye", Mirror.Point(_view.Eye));
        shader.Set("uNearer", nearer);
    }

    /// <summary>
    /// Starts again at 0 every 3600, so the float stays small enough for fine steps: 7201.5 becomes
    /// 1.5.
    /// </summary>
    private static float ShaderTime => (float)(Time.Now % 3600);

    /// <summary>
    /// Adds what this one object needs to the features of the scene. The flag for joints is left to
    /// UseSingle, which adds it for every pass.
    /// </summary>
    private ObjectFeature Features(in SingleObject item)
    {
        var features = _features;
        if (item.Renderer.Visibility < 1)
            features |= ObjectFeature.Faded;
        if (item.Renderer.Surface is { IsPlain: false })
            features |= ObjectFeature.OwnSurface;
        // The view through an outlook is used only once its camera has a target with a handle
        // above 0. Until then the object is drawn without it.
        if (item.Renderer.Surface?.Outlook is { Camera.Target.Handle: > 0 })
            features |= ObjectFeature.Outlook;
        return features;
    }

    private void DrawMeshes(bool ground)
    {
        foreach (var mesh in meshes.All)
        {
            if (mesh.IsGround != ground || mesh.Seen.Count == 0)
                continue;

            mesh.Draw(mesh.Seen.Items);
            DrawnTriangles += mesh.Mesh.TriangleCount * mesh.Seen.Count;
        }
    }

    private void DrawFaded()
    {
        var begun = false;
        foreach (var mesh in meshes.All)
        {
            if (mesh.Faded.Count == 0)
                continue;

            // The shader is switched at the first mesh with faded copies, so a scene without any
            // costs no switch.
            if (!begun)
                UseScene(_features | ObjectFeature.Faded);
            begun = true;
            mesh.Draw(mesh.Faded.Items);
        }
    }

    /// <summary>
    /// Sets the scene's inputs first and then those of the object: joints, own surface, outlook.
    /// Callers that need another projection must set it after this. With OwnSurface the renderer's
    /// surface must not be null.
    /// </summary>
    private Shader UseSingle(in SingleObject item, ObjectFeature features)
    {
        if (item.IsSkinned)
            features |= ObjectFeature.Skinned;
        var shader = UseScene(features);
        if (item.IsSkinned)
            UseJoints(shader, (SkinnedRenderer)item.Renderer);
        if (features.HasFlag(ObjectFeature.OwnSurface))
            SurfaceInputs.Set(shader, item.Renderer.Surface!, ShaderTime);
        if (features.HasFlag(ObjectFeature.Outlook))
            SurfaceInputs.Set(shader, item.Renderer.Surface!.Outlook!);
        return shader;
    }

    private void DrawOne(in SingleObject item)
    {
        _one[0] = item.Place;
        item.Mesh.Draw(_one);
        DrawnTriangles += item.Mesh.Mesh.TriangleCount;
    }

    private Shader UseScene(ObjectFeature features)
    {
        var shader = shaders.Get(features);
        shader.Use();
        shader.Set("uViewProjection", _view.Projection);
        shader.Set("uTime", ShaderTime);
        // Depth and flat colour need only the projection and the time, so lights, grid, shadows
        // and grading are skipped.
        if (features.HasFlag(ObjectFeature.DepthOnly) || features.HasFlag(ObjectFeature.Outline))
            return shader;

        SceneInputs.Set(shader, _view, _look);
        // Without PixelLight the look is applied to each object here, and Finisher then switches
        // its own grading off. With it, Finisher grades the whole picture.
        if (!features.HasFlag(ObjectFeature.PixelLight))
            Grading.Set(shader, _look, features.HasFlag(ObjectFeature.Coverage));
        shader.Set("uLights", _lights.Places[..LightCount]);
        shader.Set("uLightColors", _lights.Colors[..LightCount]);
        grid.Use(shader);
        _shadows?.Use(shader);
        return shader;
    }

    /// <summary>
    /// Has to agree with the light flag that Begin put into the features. Without a flag two lights
    /// are passed on.
    /// </summary>
    private int LightCount =>
        _lights.Feature switch
        {
            ObjectFeature.EightLights => 8,
            ObjectFeature.FourLights => 4,
            _ => 2,
        };

    private void UseJoints(Shader shader, SkinnedRenderer renderer)
    {
        // Without an animator or a rig all joints become identity matrices, so the mesh shows in
        // the pose it was built in, and no joints of the figure drawn before remain in the shared
        // array.
        if (renderer.Animator is { Rig: not null } animator)
        {
            var joints = animator.Joints;
            for (var i = 0; i < _joints.Length; i++)
                _joints[i] = Matrix4x4.Transpose(joints[i]);
        }
        else
        {
            Array.Fill(_joints, Matrix4x4.Identity);
        }
        shader.SetTransposed("uJoints", _joints);
    }
}
