using Torvik.Bosses;

namespace Torvik.Content.Bosses;

/// <summary>Grand Usher Borrik as he is seen, without a mind of his own. He begins on his throne.</summary>
[Content]
public static class BorrikFigure
{
    /// <summary>The size of him and of his throne: large rooms make everybody small.</summary>
    public const float Size = 1.2f;

    /// <summary>The object on him at which a caught player is held.</summary>
    public const string Grip = "Grip";

    /// <summary>
    /// The figure of the Grand Usher. Its origin is where his hooves rest in front of the throne; the leap takes the
    /// object down to the floor.
    /// </summary>
    public static GameObject Usher()
    {
        var right = new SkinnedRenderer { Model = Borrik.PostRight };
        var left = new SkinnedRenderer { Model = Borrik.PostLeft };
        return new("Usher", size: new(Size))
        {
            new Animator
            {
                Rig = Borrik.Body.Rig,
                Controller = BorrikMoves.Controller,
                RootMotion = true,
            },
            new SkinnedRenderer { Model = Borrik.Body.Model },
            right,
            left,
            new SkinnedRenderer { Model = Borrik.PostAside },
            new SkinnedRenderer { Model = Borrik.OwnTicket },
            new Belongings
            {
                PutAway = [Borrik.PostAside.Name, Borrik.OwnTicket.Name, Borrik.PostRight.Name, Borrik.PostLeft.Name],
            },
            new QueueRope { Right = right, Left = left },
            new GameObject(Grip) { new Collar() },
        };
    }
}
