namespace Engine.Desktop;

/// <summary>
/// Passes a look's grading on to the shaders: on Low to those of the objects, otherwise to the last one.
/// </summary>
internal static class Grading
{
    /// <param name="coverage">True for textures, which have neither dark edges nor coloured shadows.</param>
    public static void Set(Shader shader, SceneLook look, bool coverage)
    {
        var (vignette, edges) = coverage ? (0, 0) : (look.Vignette, look.EdgeShade);
        shader.Set("uGrade", new Vector4(look.Saturation, look.Contrast, vignette, edges));
        shader.Set("uLift", coverage ? Vector3.Zero : look.Lift);
        shader.Set("uEdge", look.EdgeColor);
    }

    /// <summary>Switches grading off, for a picture that is graded already.</summary>
    public static void SetNone(Shader shader)
    {
        shader.Set("uGrade", new Vector4(1, 0, 0, 0));
        shader.Set("uLift", Vector3.Zero);
    }

    /// <summary>What grade.glsl makes of a colour in the middle of the picture.</summary>
    public static Vector3 Apply(SceneLook look, Vector3 color)
    {
        var gray = Vector3.Dot(color, new(.3f, .55f, .15f));
        color = Vector3.Lerp(new(gray), color, look.Saturation);
        color = Vector3.Lerp(color, color * color * (new Vector3(3) - 2 * color), look.Contrast);
        return color + look.Lift * (Vector3.One - color) * (1 - gray);
    }
}
