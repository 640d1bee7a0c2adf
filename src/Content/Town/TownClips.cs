using Torvik.Content.Clips;
using Torvik.Town;

namespace Torvik.Content.Town;

/// <summary>The movements of the people of the town all day long.</summary>
public static class TownClips
{
    /// <summary>Greets the player, whom somebody has seen.</summary>
    public static readonly AnimTrigger Greeting = new("Greet");

    /// <summary>Celebrates, when the whole town has a reason to.</summary>
    public static readonly AnimTrigger Celebrating = new("Celebrate");

    /// <summary>Waves with both arms, until the player has come.</summary>
    public static readonly AnimBool Calling = new("Call");

    /// <summary>Waves for the player to come nearer.</summary>
    public static readonly AnimBool Beckoning = new("Beckon");

    /// <summary>The number of the next pastime of somebody who just stands there.</summary>
    private static readonly AnimInt Pastime = new("Pastime");

    private const float HammerHits = .36f;

    /// <summary>One blow on an anvil of hip height.</summary>
    private static readonly Clip Hammer = new Clip("Hammer", .62f)
        .K(0, E.IO, (J.Hips, 4, 0, 0), (J.Chest, 10, -6, 0), (J.Head, 10, 4, 0), (J.ArmR, -52, 0, -10))
        .K(0, E.IO, (J.ForeR, -50, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -34, 0, 12), (J.ForeL, -46, 0, 0))
        .K(0, E.IO, (J.LegR, 0, 0, -8), (J.LegL, -6, 0, 8), (J.Squash, 0, 0, 0), (J.Pos, 0, 0, 0))
        .K(.22f, E.Out, (J.Chest, -8, -20, 0), (J.Head, 18, 14, 0), (J.ArmR, -138, 0, -16), (J.ForeR, -58, 0, 0))
        .K(.22f, E.Out, (J.HandR, 28, 0, 0), (J.Squash, .05f, 0, 0), (J.Pos, 0, .02f, -.03f))
        .K(HammerHits, E.In, (J.Chest, 22, 10, 0), (J.Head, 2, -8, 0), (J.ArmR, -62, 0, 4), (J.ForeR, -56, 0, 0))
        .K(HammerHits, E.In, (J.HandR, 48, 0, 0), (J.Squash, -.05f, 0, 0), (J.Pos, 0, -.05f, .05f))
        .K(.62f, E.IO, (J.Chest, 10, -6, 0), (J.Head, 10, 4, 0), (J.ArmR, -52, 0, -10), (J.ForeR, -50, 0, 0))
        .K(.62f, E.IO, (J.HandR, 0, 0, 0), (J.Squash, 0, 0, 0), (J.Pos, 0, 0, 0));

    private static readonly Clip Blow = Hammer.On(HammerHits, nameof(Smith.Strike));

    /// <summary>
    /// Movements of people who just stand there, and now and then do something else, each in his own time.
    /// </summary>
    public static readonly AnimatorController Villager = new()
    {
        ["Idle"] = new(HumanClips.Idle, enter: new AnimatorRandomIntParam(Pastime, 0, 6).Enter)
        {
            { Calling, "Call", .2f },
            { Beckoning, "Beckon", .2f },
            { Townsperson.Talking, "Talk", .25f },
            { Pastime == 0 & When.After(1.6f), "Mutter", .3f },
            { Pastime == 1 & When.After(2.3f), "Look out", .2f },
            { Pastime == 2 & When.After(3), "Stretch", .2f },
            { Pastime == 3 & When.After(3.7f), "Mutter", .3f },
            { Pastime == 4 & When.After(4.4f), "Look out", .2f },
            { Pastime == 5 & When.After(5.1f), "Stretch", .2f },
        },
        ["Mutter"] = new(HumanClips.Talk) { { When.After(1), "Idle", .3f } },
        ["Stretch"] = new(HumanClips.Stretch) { { Townsperson.Talking, "Talk", .25f }, { When.End, "Idle", .2f } },
        ["Look out"] = new(HumanClips.LookOut) { { Townsperson.Talking, "Talk", .25f }, { When.End, "Idle", .2f } },
        ["Talk"] = new(HumanClips.Talk) { { !Townsperson.Talking, "Idle", .3f } },
        ["Beckon"] = new(HumanClips.Wave) { { !Beckoning, "Idle", .25f } },
        ["Call"] = new(HumanClips.WaveBoth) { { !Calling, "Idle", .3f } },
        ["Wave"] = new(HumanClips.Wave) { { When.After(2), "Idle", .25f } },
        ["Cheer"] = new(HumanClips.Cheer) { { When.After(6), "Idle", .3f } },
        Any = { { Greeting, "Wave", .2f }, { Celebrating, "Cheer", .2f } },
    };

    public static readonly AnimatorController Keeper = new()
    {
        ["Idle"] = new(HumanClips.Idle) { { Townsperson.Talking, "Talk", .25f }, { When.After(3), "Count", .3f } },
        ["Count"] = new(HumanClips.Talk) { { When.After(1), "Idle", .3f } },
        ["Talk"] = new(HumanClips.Talk) { { !Townsperson.Talking, "Idle", .3f } },
        ["Wave"] = new(HumanClips.Wave) { { When.After(2), "Idle", .25f } },
        ["Dance"] = new(HumanClips.Cheer) { { When.After(3), "Idle", .2f } },
        Any =
        {
            { Shopkeeper.PlayerSelling, "Dance", .12f },
            { Greeting, "Wave", .2f },
            { Celebrating, "Dance", .2f },
        },
    };

    /// <summary>The smith's movements. She taps at her work, and forges when there is something to forge.</summary>
    public static readonly AnimatorController Smithing = new()
    {
        ["Idle"] = new(HumanClips.Idle) { { Townsperson.Talking, "Talk", .25f }, { When.After(2), "Tap", .2f } },
        ["Talk"] = new(HumanClips.Talk) { { !Townsperson.Talking, "Idle", .3f } },
        ["Tap"] = new(Blow) { { When.End, "Tap again" } },
        ["Tap again"] = new(Blow) { { When.End, "Idle", .25f } },
        ["Forge"] = new(Blow) { { When.End, "Forge on" } },
        ["Forge on"] = new(Blow) { { When.End, "Forge out" } },
        ["Forge out"] = new(Blow) { { When.End, "Proud", .15f } },
        ["Proud"] = new(HumanClips.Cheer) { { When.After(2), "Idle", .25f } },
        Any = { { Smith.Change, "Forge", .08f }, { Celebrating, "Proud", .2f } },
    };
}
