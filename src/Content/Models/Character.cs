namespace Torvik.Content.Models;

/// <summary>
/// A body and the joints with which it bends: give an animator the rig and a skinned renderer the model.
/// </summary>
public sealed class Character
{
    private readonly string _name;
    private readonly Func<Geometry> _build;

    internal Character(string name, Figure figure, Func<Figure, Geometry> build)
        : this(name, figure.Rig, () => build(figure)) { }

    internal Character(string name, Rig rig, Func<Geometry> build)
    {
        (_name, _build) = (name, build);
        Rig = rig;
        Model = Modeller.Make(build, Shading.Body, name);
        Hat = Modeller.Make(() => BetterHat.For(build()), Shading.Body, $"{name} hat");
    }

    public Model Model { get; }

    /// <inheritdoc cref="BetterHat"/>
    public Model Hat { get; }

    public Rig Rig { get; }

    /// <summary>The part of the body that hangs on one joint, seen from there: for bodies that fall apart.</summary>
    public Model Piece(J joint) =>
        Modeller.Make(
            () =>
            {
                var piece = _build().Move(-Rig.Pivots[(int)joint] / Rig.Scale);
                piece.Faces.RemoveAll(face => face.FirstJoint != (int)joint);
                return piece;
            },
            Shading.Part,
            $"{_name} {joint}"
        );
}
