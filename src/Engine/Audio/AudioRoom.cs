namespace Engine;

/// <summary>The echo of the place where the listener is. Stereo clips, such as music, stay dry.</summary>
/// <param name="Mix">How much of it is heard, 0 to 1.</param>
/// <param name="Decay">Seconds until the echo has faded.</param>
/// <param name="Brightness">How long high notes last against low ones: below 1 the walls are soft.</param>
/// <param name="Delay">Seconds until the first echo: the distance of the walls.</param>
public readonly record struct AudioRoom(float Mix, float Decay = 2.9f, float Brightness = 1.3f, float Delay = .015f)
{
    public static AudioRoom None => new(0);
    public static AudioRoom Cave => new(1);
    public static AudioRoom Hall => new(.6f, 1.7f, .8f, .01f);
}
