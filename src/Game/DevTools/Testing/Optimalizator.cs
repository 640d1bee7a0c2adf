/*
 * Each switch puts one kind of component, or two for lights, into the given state by passing an
 * action to Change, which runs it on every match.
 */
using Velmora.DevMode;

namespace Torvik.DevTools.Testing;

/// <summary>Switches off parts of a scene, to find out which of them makes it slow.</summary>
public static class Optimalizator
{
    [DebugWindowProperty("Scene: particles")]
    public static void Particles(bool state = true) =>
        Change<ParticleSystem>(particles =>
        {
            if (state)
                particles.Play();
            else
                particles.Stop(clear: true);
        });

    [DebugWindowProperty("Scene: shadows")]
    public static void MeshRendererCastShadows(bool state = true) =>
        Change<MeshRenderer>(mesh => mesh.CastsShadow = state);

    [DebugWindowProperty("Scene: lights")]
    public static void Lights(bool state = true)
    {
        Change<PointLight>(light => light.Enabled = state);
        Change<FixedLight>(light => light.Enabled = state);
    }

    /// <summary>
    /// Inactive ones are included, so that a part hidden now doesn't come back in its old state
    /// later.
    /// </summary>
    private static void Change<T>(Action<T> change)
        where T : Component => Game.Current.Scenes.FindAll<T>(inactive: true).ForEach(change);
}
