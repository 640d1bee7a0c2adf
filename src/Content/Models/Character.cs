namespace Torvik.Content.Models;

/// <summary>A body and the joints it bends with: give an animator the rig and a skinned renderer the model.</summary>
public sealed class Character
{
    internal Character(string name, Figure figure, Func<Figure, Geometry> build)
    {
        Rig = figure.Rig;
        Model = Modeller.Make(() => build(figure), Shading.Body, name);
    }

    internal Character(string name, Rig rig, Func<Geometry> build)
    {
        Rig = rig;
        Model = Modeller.Make(build, Shading.Body, name);
    }

    public Model Model { get; }

    public Rig Rig { get; }
}
