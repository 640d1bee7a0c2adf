using Oskel;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Doors;
using Torvik.Content.Floors;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.HardMode;
using Torvik.Hud;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Halls;

/// <summary>
/// Hard mode: the Deep Office has had a thought. Its intro plays in front of the doors, then a lever stands there.
/// </summary>
[Content]
public static class DoubleRent
{
    private const double RentDoubles = 2.2;
    private const double IntroEnd = 6;

    /// <summary>The lever stands off all ways to the doors: nobody changes the rent by standing about.</summary>
    private static readonly Vector3 LeverPlace = new(-7.4f, 0, -9.8f);

    public static readonly Vector2 NoticePlace = new(5.2f, 25.6f);

    /// <summary>Met when the player has signed the lease at the very top. Then he is asked for twice as much.</summary>
    public static GenericCondition LeaseSigned =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "lease_signed");

    public static HardmodeOnCondition RentIsDouble => Assets.Asset<HardmodeOnCondition>(static _ => { });

    /// <summary>A notice at the foot of the stairs, for as long as the rent is double.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Notice()
    {
        var sign = Signs.Board("sign_double_rent");
        sign.Transform.LocalPosition = new(NoticePlace.X, 0, NoticePlace.Y);
        sign.Transform.LocalAngles = new(0, 190, 0);
        sign.Add(new SeeThrough());
        sign.Add(new ConditionActivator { Condition = RentIsDouble });
        return sign;
    }

    /// <param name="place">The place where the player stands to change the rent.</param>
    public static GameObject Place(CaveHubSwitch halls, out UiTrigger place)
    {
        var intro = Intro();
        return new GameObject("Rent")
        {
            new HardModeController { UnlockCondition = LeaseSigned },
            new HardmodeEffects { Halls = halls },
            Lever(out place),
            intro,
            new HardmodePlayable
            {
                Halls = halls,
                Cutscene = intro.Need<GenericSwitchCutscene>(),
                SettingsToUnlock = CaveList.RootCellar,
            },
        };
    }

    private static GameObject Lever(out UiTrigger place)
    {
        var lever = HallLever.Make(HardModeController.MaxLevels + 1, Color.White);
        var sign = DoorSigns.Small("rent_old", out var text);
        var machine = new GameObject("Machine", at: LeverPlace) { lever.Machine, sign };
        var toggler = new HardmodeToggler
        {
            Machine = machine,
            Lever = lever.Lever,
            Text = text,
            LevelKeys = ["rent_old", "rent_new"],
            TogglableSprite = lever.Glow,
        };
        place = lever.Trigger;
        var isPulled = false;
        var whole = new GameObject("Rent lever") { machine, toggler, GameSounds.Lever.ToObject(out var sound) };
        lever.Trigger.OnSelected.Add(toggler.LevelUp);
        lever.Trigger.OnSelected.Add(() => sound.PlaySound());
        // The words wait until the player steps away: beside the lever they would lie over him.
        lever.Trigger.OnSelected.Add(() => isPulled = true);
        lever.Trigger.OnExit.Add(() =>
        {
            if (isPulled && HardModeController.Level > 0)
                PassingNote.Instance?.Say("rent_has_doubled");
            isPulled = false;
        });
        return whole;
    }

    private static GameObject Intro()
    {
        var scene = HallReveal.Scene("Intro", out var player, out var cutscene)[
            HallReveal.Shot(new(0, 12, -41), new(0, 5.6f, 0)).Out(out VirtualCamera doors),
            HallReveal.Shot(new(-4.6f, 6.4f, -19), new(-6.6f, 4.4f, 0)).Out(out VirtualCamera first),
            GameSounds.Rumble.ToObject(out var rumble),
            GameSounds.CageRattles.ToObject(out var seals)
        ];
        player.Timeline = new Timeline(IntroEnd)
        {
            new CameraTrack { { 0, RentDoubles + 1.4, doors, 1 }, { RentDoubles + 1.4, IntroEnd, first, 1.4f } },
            new SignalTrack
            {
                { RentDoubles - .9, () => rumble.PlaySound() },
                { RentDoubles, cutscene.OnSwitchFromTimeline },
                { RentDoubles, () => CameraRig.Main?.Shake(3, .8f) },
                { RentDoubles, () => seals.PlaySound() },
                // The note waits until the player has seen the doors.
                { RentDoubles, static () => PassingNote.Instance?.Say("rent_has_doubled") },
                { IntroEnd, cutscene.OnCompleted },
            },
        };
        return scene;
    }
}
