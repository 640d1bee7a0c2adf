/*
 * Follows what a cave door does around itself while it is waiting and while it opens. Unlocking a
 * cave puts its rune into the player's hand and onto the screen, and playing the timeline of its
 * door takes the rune away again. The second test lets two doors open at overlapping times and
 * watches the counters that KeepersWifeSingleton switches off meanwhile.
 */
using Torvik.Caves;
using Torvik.Content.Floors;
using Torvik.Content.Hero.Tests;
using Torvik.Hero;
using Torvik.Hud;

namespace Torvik.Content.Doors.Tests;

public sealed class CarriedRuneTests
{
    [Fact]
    public void ARuneIsSeenInTheHandAndOnTheScreenUntilItsDoorIsOpen()
    {
        using var game = new TestGame();
        // Unlocked and already opened, so this cave leaves no rune to carry at the start.
        CaveList.RootCellar.Unlock();
        CaveList.RootCellar.PlayTimeline();
        var hand = PlayerWalkTests.Place(game).GetInChildren<RuneHandAnchor>()!;
        var sign = game.Add(CarriedRune.Sign()).GetInChildren<RuneUiAnchor>()!;
        game.RunFor(1);
        Assert.Equal((false, 0), (hand.Stone.GameObject.Active, sign.Sign.Alpha));

        // Two runes are due now. The sign shows the 5 of the records first, and the 2 of the
        // gallery once the records are open.
        CaveList.PostGallery.Unlock();
        CaveList.Records.Unlock();
        game.RunFor(4);
        Assert.Equal((true, 1, "5"), (hand.Stone.GameObject.Active, sign.Sign.Alpha, sign.Floor.Text));

        // The stone's face makes way for the sip: it is gone after .5 seconds and back after 1.5.
        hand.GetInParents<Animator>()!.Fire(PlayerAnimatorHashes.Sip);
        game.RunFor(.5f);
        Assert.False(hand.Face.Enabled);
        game.RunFor(1);
        Assert.True(hand.Face.Enabled);

        hand.GetInParents<Animator>()!.Fire(PlayerAnimatorHashes.Sip);
        game.RunFor(.5f);
        // Switched off in the middle of a sip, the player gets no end of the animation, and still
        // the face must not stay hidden.
        PlayerFacade.Instance!.GameObject.Active = false;
        Assert.True(hand.Face.Enabled);
        PlayerFacade.Instance.GameObject.Active = true;

        CaveList.Records.PlayTimeline();
        game.RunFor(1);
        Assert.Equal("2", sign.Floor.Text);
        CaveList.PostGallery.PlayTimeline();
        game.RunFor(1);
        Assert.Equal((false, 0), (hand.Stone.GameObject.Active, sign.Sign.Alpha));
    }

    [Fact]
    public void NobodyIsSpokenToWhileDoorsOpen()
    {
        using var game = new TestGame();
        // The second counter is closed beforehand and must still be closed afterwards: the doors
        // may reopen just what they shut themselves.
        var (counter, closed) = (new GameObject("Counter"), new GameObject("Closed counter", active: false));
        game.Add(counter);
        game.Add(closed);
        game.Add(new KeepersWifeSingleton { Triggers = [counter, closed] });
        var (first, second) = (Door(CaveList.RootCellar), Door(CaveList.PostGallery));

        first.PlayTimeline();
        game.RunFor(.5f);
        // Starts while the first door is still opening, so the counter has to come back after both
        // and not stay shut because of the overlap.
        second.PlayTimeline();
        Assert.False(counter.Active);
        game.RunFor(2);

        Assert.Equal((true, false), (counter.Active, closed.Active));

        CaveDoor Door(CaveLoadSettings cave) =>
            game.Add(
                    new GameObject("Door")
                    {
                        new BoxCollider { IsTrigger = true },
                        new CaveDoor { Reference = cave },
                    }
                )
                .Need<CaveDoor>();
    }
}
