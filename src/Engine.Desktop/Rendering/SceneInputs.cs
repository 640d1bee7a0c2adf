namespace Engine.Desktop;

/// <summary>Passes a scene's light and fog on to a shader.</summary>
internal static class SceneInputs
{
    public static void Set(Shader shader, SceneView view, SceneLook look)
    {
        var exposure = look.Exposure;
        shader.Set("uCamera", Mirror.Point(view.Eye));
        shader.Set("uFocus", Mirror.Point(view.Focus));
        shader.Set("uSunDirection", Mirror.Point(Vector3.Normalize(look.SunDirection)));
        shader.Set("uSunColor", look.SunColor * exposure);
        shader.Set("uSky", look.Sky * exposure);
        shader.Set("uGround", look.Ground * exposure);
        shader.Set("uRim", look.Rim * exposure);
        shader.Set("uFogColor", look.Fog);
        shader.Set("uFog", Fog(look));
    }

    /// <summary>How much of a thing at a place the fog hides, as the shader works it out: 1 is all.</summary>
    public static float FogAt(Vector3 place, SceneView view, SceneLook look)
    {
        var fog = Fog(look);
        var way = place - view.Focus;
        var clear = 1 - Math.Clamp((new Vector2(way.X, way.Z).Length() - fog.X) * fog.Y, 0, 1);
        return Math.Max(1 - clear * clear, Math.Clamp((place.Y - fog.Z) * fog.W, 0, 1));
    }

    private static Vector4 Fog(SceneLook look)
    {
        if (!look.HasFog)
            return new(1e6f, 0, 1e6f, 0);

        var length = Math.Max(.01f, look.FogEnd - look.FogStart);
        var height = Math.Max(.01f, look.FogTop - look.FogBottom);
        return new(look.FogStart, 1 / length, look.FogBottom, 1 / height);
    }
}
