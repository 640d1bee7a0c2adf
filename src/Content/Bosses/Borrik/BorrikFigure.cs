using Torvik.Bosses;

namespace Torvik.Content.Bosses;

/// <summary>Grand Usher Borrik as he is seen, without a mind of his own: once on his throne, once in the fight.</summary>
[Content]
public static class BorrikFigure
{
    /// <summary>It is your number: he gets up, and comes.</summary>
    public static readonly AnimBool IsCalled = new("Jump");

    /// <summary>Of him and of his throne: large rooms make everybody small.</summary>
    public const float Size = 1.2f;

    /// <summary>The object on him at which a caught player is held. Let the player play <see cref="BorrikClips.Dangle"/>.</summary>
    public const string Grip = "Grip";

    static readonly AnimatorController OnTheThrone = new()
    {
        ["Sit"] = new(BorrikClips.Sit) { { IsCalled, "ReadsNumber" } },
        ["Next"] = new(BorrikClips.Next) { { When.End, "Sit" } },
        ["ReadsNumber"] = new(BorrikClips.ReadsNumber) { { When.End, "Rise" } },
        ["Rise"] = new(BorrikClips.Rise) { { When.End, "TakePosts" } },
        ["TakePosts"] = new(
            BorrikClips
                .TakePosts.On(BorrikClips.PostsInHand, nameof(Belongings.ShowThing), Borrik.PostRight.Name)
                .On(BorrikClips.PostsInHand, nameof(Belongings.ShowThing), Borrik.PostLeft.Name)
        )
        {
            { When.End, "Leap", 0 },
        },
        ["Leap"] = new(BorrikClips.Leap) { { When.End, "Slash" } },
        ["Slash"] = new(BorrikClips.Slash) { { When.End, "Bellow" } },
        ["Bellow"] = new(BorrikClips.Bellow) { { When.End, "Stand" } },
        ["Stand"] = new(BorrikClips.Stand),
    };

    static readonly AnimatorController InTheFight = new()
    {
        ["Stand"] = new(BorrikClips.Stand, enter: TakeBothPosts),
        ["March"] = new(BorrikClips.March),
        ["BlowRight"] = new(BorrikClips.BlowRight) { { When.End, "Stand" } },
        ["BlowLeft"] = new(BorrikClips.BlowLeft) { { When.End, "Stand" } },
        ["Slam"] = new(BorrikClips.Slam) { { When.End, "Stand" } },
        ["Slash"] = new(BorrikClips.Slash) { { When.End, "Stand" } },
        ["Bellow"] = new(BorrikClips.Bellow) { { When.End, "Stand" } },
        ["Call"] = new(BorrikClips.Call) { { When.End, "Stand" } },
        ["Catch"] = new(BorrikClips.Catch, enter: FreeLeftHand) { { When.End, "Hold" } },
        ["Hold"] = new(BorrikClips.Hold, enter: FreeLeftHand),
        ["Throw"] = new(BorrikClips.Throw, enter: FreeLeftHand) { { When.End, "Stand" } },
        ["Hurt"] = new(BorrikClips.Hurt) { { When.End, "Stand" } },
        ["TakesNumber"] = new(
            BorrikClips
                .TakesNumber.On(BorrikClips.PostsFall, nameof(Belongings.HideThing), Borrik.PostRight.Name)
                .On(BorrikClips.PostsFall, nameof(Belongings.HideThing), Borrik.PostLeft.Name)
                .On(BorrikClips.TicketDrawn, nameof(Belongings.ShowThing), Borrik.OwnTicket.Name),
            enter: TakeBothPosts
        )
        {
            { When.End, "Wait" },
        },
        ["Wait"] = new(BorrikClips.Wait),
    };

    /// <summary>Stands where his hooves rest before the throne; the leap takes the object down to the floor.</summary>
    public static GameObject BorrikOnThrone() => Make(OnTheThrone, Borrik.PostRight.Name, Borrik.PostLeft.Name);

    public static GameObject BorrikInFight() => Make(InTheFight);

    static GameObject Make(AnimatorController movements, params string[] putAway)
    {
        var right = new SkinnedRenderer { Model = Borrik.PostRight };
        var left = new SkinnedRenderer { Model = Borrik.PostLeft };
        return new("Grand Usher Borrik", size: new(Size))
        {
            new Animator
            {
                Rig = Borrik.Body.Rig,
                Controller = movements,
                RootMotion = true,
            },
            new SkinnedRenderer { Model = Borrik.Body.Model },
            right,
            left,
            new SkinnedRenderer { Model = Borrik.PostAside },
            new SkinnedRenderer { Model = Borrik.OwnTicket },
            new Belongings { PutAway = [Borrik.PostAside.Name, Borrik.OwnTicket.Name, .. putAway] },
            new QueueRope { Right = right, Left = left },
            new GameObject(Grip) { new Collar() },
        };
    }

    static void TakeBothPosts(Animator body)
    {
        var things = body.Need<Belongings>();
        things.ShowThing(Borrik.PostRight.Name);
        things.ShowThing(Borrik.PostLeft.Name);
        things.HideThing(Borrik.PostAside.Name);
    }

    static void FreeLeftHand(Animator body)
    {
        var things = body.Need<Belongings>();
        things.HideThing(Borrik.PostLeft.Name);
        things.ShowThing(Borrik.PostAside.Name);
    }
}
