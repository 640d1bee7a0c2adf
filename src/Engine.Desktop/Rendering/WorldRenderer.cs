/*
 * Draws one frame each time Draw is called. The cameras are sorted, those with a texture as target
 * are drawn first, and those of the window are then drawn over one another into one shared
 * picture, which the finisher brings to the window. The view, the lights and the camera list are
 * kept between frames but refilled for each use, so a camera must be drawn completely before the
 * next one starts. The graphics objects live in the parts, which are made on the first Draw and
 * again after a failure or Dispose.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws the world as the active cameras see it, into textures first and then into the window.</summary>
public sealed class WorldRenderer : IDrawLayer, IDisposable
{
    private readonly bool _waits;
    private readonly SceneView _view = new();
    private readonly SceneLights _lights = new();
    private readonly StillWorld _still = new();
    private readonly List<Camera> _cameras = [];
    /// <summary>
    /// Null before the first Draw, after a caught failure and after Dispose; the next Draw then
    /// makes it.
    /// </summary>
    private RendererParts? _parts;
    /// <summary>
    /// Failures since the last frame that succeeded.
    /// </summary>
    private int _failures;

    /// <param name="waitsForModels">
    /// True if it builds models while drawing, for pictures that must be complete. A game lets them appear when they
    /// are ready.
    /// </param>
    public WorldRenderer(bool waitsForModels = false) => _waits = waitsForModels;

    public int Order => -1000;

    /// <summary>The number of triangles in the last picture.</summary>
    public int DrawnTriangles { get; private set; }

    public void Draw(Vector2 pixels)
    {
        Display.Current.HasRenderer = true;
        try
        {
            DrawCameras(_parts ??= new RendererParts(_waits), pixels);
            // Only a whole frame without an error resets the count, so a later failure gets its
            // own new start. Two failures in a row let the second exception through to the caller.
            _failures = 0;
        }
        catch (Exception error) when (_failures++ == 0)
        {
            // A driver that was reset has lost everything it held, so all is made anew once before giving up.
            Console.Error.WriteLine($"GRAPHICS FAILED and start anew: {error}");
            _parts = null;
            _still.Forget();
        }
        finally
        {
            // An error may have struck while Clear had colour writing switched off, and other
            // layers draw after this one, so the state is restored on every way out.
            DrawState.WriteColor(true);
            DrawState.Restore(pixels);
        }
    }

    public void Forget() => Dispose();

    /// <summary>
    /// The renderer stays usable: the next Draw makes new parts. The remembered picture must go as
    /// well, since its buffer went with the parts.
    /// </summary>
    public void Dispose()
    {
        _parts?.Dispose();
        _parts = null;
        _still.Forget();
    }

    private void DrawCameras(RendererParts parts, Vector2 pixels)
    {
        var display = Display.Current;
        var tier = Tier.Of(display.Quality);
        parts.Begin(tier, display.Detail);
        FindCameras();
        // Textures come before the window, so that the window's cameras find this frame's pictures
        // in them. Released targets are skipped.
        foreach (var camera in _cameras)
            if (camera.Target is { IsReleased: false } target)
                DrawTexture(parts, tier, camera, target);
        if (display.ShowsWorld)
            DrawWindow(parts, tier, pixels, display.RenderScale);
        DebugLines.ForgetOld();
    }

    /// <summary>
    /// Sorts by insertion, lowest Order first. Cameras of equal Order keep the order in which they
    /// are listed: from 0, 5, 0 the third lands between the other two.
    /// </summary>
    private void FindCameras()
    {
        _cameras.Clear();
        foreach (var camera in Camera.Shown.Value)
        {
            var place = _cameras.Count;
            while (place > 0 && _cameras[place - 1].Order > camera.Order)
                place--;
            _cameras.Insert(place, camera);
        }
    }

    /// <summary>
    /// The first window camera decides the finishing for the whole window, whereas each camera is
    /// lit with its own look.
    /// </summary>
    private void DrawWindow(RendererParts parts, Tier tier, Vector2 pixels, float scale)
    {
        if (WindowCamera() is not { } first)
            return;

        var finish = first.Look ?? Looks.Current;
        var isStill = Display.Current.IsWorldStill;
        // A picture that needs no finishing is drawn straight into the window, unless it will be shown again.
        var isFinished = !tier.PixelLight && finish.Blur <= 0 && scale == 1 && !isStill;
        // The buffer's size combines both scales: a tier of 2 with a render scale of .5 gives
        // exactly the window's size. Null means drawing straight into the window.
        var world = isFinished ? null : parts.WindowBuffer(pixels * tier.Scale * Math.Clamp(scale, .1f, 2));
        if (!isStill)
            _still.Forget();
        else if (_still.Keeps(first, finish, pixels * scale, parts.IsComplete))
        {
            // The world can't be null here, because a still world rules out drawing straight into
            // the window. Its buffer is relied on to hold the last picture, so only the finishing
            // is repeated.
            parts.Finisher.Draw(world!, tier, finish, null, pixels, coverage: false);
            return;
        }

        // Set before the cameras draw, as Keeps reads it in the next frame as the verdict on this
        // picture. A picture with something missing must not be kept.
        parts.IsComplete = true;
        var clears = true;
        foreach (var camera in _cameras)
        {
            if (camera.Target is not null)
                continue;

            // Only the first camera clears the colours; the later ones add to its picture.
            DrawCamera(parts, tier, camera, camera.Look ?? Looks.Current, world, pixels, clears, coverage: false);
            clears = false;
        }
        if (world is not null)
            parts.Finisher.Draw(world, tier, finish, null, pixels, coverage: false);
    }

    /// <summary>The first camera that shows the world in the window; null if none does.</summary>
    private Camera? WindowCamera()
    {
        foreach (var camera in _cameras)
            if (camera.Target is null)
                return camera;
        return null;
    }

    private void DrawTexture(RendererParts parts, Tier tier, Camera camera, RenderTexture target)
    {
        // Coverage means that the target keeps an alpha channel, so that its empty parts stay
        // transparent.
        var coverage = !target.IsLikeWindow;
        var scale = coverage && tier.PixelLight ? 2 : (int)tier.Scale;
        var (world, result) = parts.TextureBuffers(target, scale);
        var look = camera.Look ?? Looks.Current;
        var pixels = new Vector2(target.Width, target.Height);
        DrawCamera(parts, tier, camera, look, world, pixels, clears: true, coverage);
        parts.Finisher.Draw(world, tier, look, result, pixels, coverage);
        // The handle and the version change only after finishing, so whoever compares versions
        // finds a complete picture.
        target.Handle = result.Texture;
        target.Version++;
    }

    /// <param name="world">The picture to draw into; null is the window.</param>
    private void DrawCamera(
        RendererParts parts,
        Tier tier,
        Camera camera,
        SceneLook look,
        Framebuffer? world,
        Vector2 pixels,
        bool clears,
        bool coverage
    )
    {
        camera.TellDrawing();
        // The view comes first, because the lights, the grid, the shadows and the content are all
        // chosen by it.
        _view.Set(camera, pixels.X / pixels.Y);
        _lights.Choose(_view, look.Exposure);
        parts.Grid.Set(LightGrid.Under(_view.Focus));
        var shadows = parts.Shadows;
        shadows?.Aim(_view, look, camera.ShadowDistance ?? Display.Current.ShadowDistance);
        parts.Content.Collect(_view, shadows?.Sun);
        CollectEffects(parts, look, shadows is null);

        DrawState.Solid();
        var features = tier.PixelLight ? ObjectFeature.PixelLight : ObjectFeature.None;
        parts.Objects.Begin(_view, look, _lights, shadows, coverage ? features | ObjectFeature.Coverage : features);
        // The shadow map is a target of its own, so it is filled before the camera's target is
        // bound below; the other way round, the world would be drawn into the wrong one.
        if (shadows is not null)
        {
            shadows.Begin();
            parts.Objects.DrawShadows(parts.Content, shadows.Sun);
            ShadowMap.End();
        }

        if (world is null)
            DrawState.UseWindow(pixels);
        else
            world.Use();
        Clear(camera.Background, FogColor(look, tier), clears, coverage);
        // Preparing is done once, at the first window camera, and the flag is lowered so that
        // later frames skip it.
        if (Display.Current.IsPreparing && camera.Target is null)
        {
            parts.Objects.Prepare();
            Display.Current.IsPreparing = false;
        }
        parts.Objects.DrawSolid(parts.Content);
        parts.Objects.DrawOutlines(parts.Content);
        // Transparent objects need the solid ones in the picture already, because they blend with
        // what lies behind them.
        if (parts.Content.Transparent.Count > 0)
        {
            DrawState.Blended(coverage);
            parts.Objects.DrawTransparent(parts.Content);
        }
        // Without pixel lighting no later step grades the pixels, so the effects get the look to
        // do it themselves, as FogColor does for the background.
        parts.Effects.Draw(parts.Batch, _view, parts.Pictures.Texture, tier.PixelLight ? null : look, coverage);
        DrawnTriangles = parts.Objects.DrawnTriangles;
        camera.TellDrawn();
    }

    /// <summary>
    /// Fills the batch for one camera; it is drawn at the end of DrawCamera. Discs stand in for
    /// shadows when there is no shadow map.
    /// </summary>
    private void CollectEffects(RendererParts parts, SceneLook look, bool discs)
    {
        var batch = parts.Batch;
        parts.Pictures.MakeRoom();
        batch.Begin(_view.Eye, _view.Turn);
        if (discs)
        {
            BlobShadows.Add(parts.Content.SeenThrough, batch, parts.Grid, _view, look);
            BlobShadows.Add(parts.Content.Singles, batch, parts.Grid, _view, look);
        }
        // Effects on the floor go in first, so that the others come after them in the batch.
        DrawEffects(batch, areOnFloor: true);
        DrawEffects(batch, areOnFloor: false);
        DebugLines.AddTo(batch);
        parts.Content.Add(batch.Shards);
    }

    private void DrawEffects(EffectBatch batch, bool areOnFloor)
    {
        // Going backwards, an effect can leave the list during its own turn without another one
        // being skipped. The shift picks the bit of the object's layer: layer 3 is visible if
        // Layers has the bit of value 8.
        var effects = Effect.Shown.Value;
        for (var i = effects.Count - 1; i >= 0; i--)
            if (effects[i].IsOnFloor == areOnFloor && (_view.Layers >> effects[i].GameObject.Layer & 1) != 0)
                Draw(effects[i], batch);
    }

    /// <summary>If an effect fails, it is switched off, and the rest of the picture stays.</summary>
    private static void Draw(Effect effect, EffectBatch batch)
    {
        try
        {
            effect.Draw(batch);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, effect);
            effect.Enabled = false;
        }
    }

    /// <summary>
    /// A later camera of the window keeps the picture and clears only the depth, so that it draws over it.
    /// </summary>
    private static void Clear(Color? background, Color fog, bool clears, bool coverage)
    {
        var color = background ?? (coverage ? new Color(0, 0, 0, 0) : fog);
        // A later camera that has a background of its own does clear the colours. Writing is
        // switched on again after clearing, or nothing of that camera would appear.
        if (!clears && background is null)
            DrawState.WriteColor(false);
        Rlgl.ClearColor(Byte(color.R), Byte(color.G), Byte(color.B), coverage ? Byte(color.A) : (byte)0);
        Rlgl.ClearScreenBuffers();
        DrawState.WriteColor(true);
    }

    private static Color FogColor(SceneLook look, Tier tier)
    {
        // The fog is linear light, and the square root brings it near to display values: .25
        // becomes .5. Clamping comes first, as the root of a negative number is NaN.
        var color = Vector3.SquareRoot(Vector3.Clamp(look.Fog, Vector3.Zero, Vector3.One));
        if (!tier.PixelLight)
            color = Grading.Apply(look, color);
        return new(color.X, color.Y, color.Z);
    }

    /// <summary>
    /// Adding .5 rounds to the nearest step: .5 becomes 128, and 1 stays at 255.
    /// </summary>
    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + .5f);
}
