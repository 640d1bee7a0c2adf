using static Kits.Shape;

namespace Torvik.Content.Halls;

/// <summary>Light that bars a way for a moment: it rises when it is activated, and light runs up it.</summary>
public sealed class LightWall : Component
{
    private const float Width = 40;
    private const float Height = 4.6f;
    private const float SecondsToRise = .3f;

    // The sheet lies down: light runs along the ground of a model.
    private static readonly Model Sheet = Modeller.Make(static () => Cube(Width, .04f, Height, Color.White, 0));

    public static GameObject Make(Vector3 at, Color color) =>
        new("Light wall", at: at, turn: new(-90, 0, 0))
        {
            new MeshRenderer
            {
                Model = Sheet,
                CastsShadow = false,
                Surface = new()
                {
                    Color = color.WithAlpha(.16f),
                    Flow = color,
                    FlowStrength = 1.6f,
                    FlowSize = 1.3f,
                    FlowSpeed = new(0, -2.2f),
                },
            },
            new LightWall(),
        };

    protected override void OnEnable()
    {
        Transform.LocalScale = new(1, 1, .01f);
        Transform.ScaleTo(1, SecondsToRise);
    }
}
