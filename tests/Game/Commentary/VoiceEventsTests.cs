/*
 * Checks when a reported moment leads to a remark. A VoiceEventsItem decides this by a delay
 * before the remark, a pause after it and a chance. VoiceEvents takes the reports, and
 * VoiceEventsOneTimers adds remarks for first times, with counts kept in the saved data. The tests
 * put listeners into the Action of an item, and so record what would be said without playing a
 * sound.
 */
using Torvik.Town;
using Velmora;

namespace Torvik.Commentary.Tests;

public sealed class VoiceEventsTests
{
    /// <param name="reports">The times of the reported moments, in seconds.</param>
    /// <param name="remarks">The times at which a remark follows.</param>
    [Theory]
    [InlineData(new[] { 0f, 2.5f, 11.9f, 12.5f }, new[] { 2f, 14.5f })]
    [InlineData(new[] { 0f, 1f, 12.5f }, new[] { 2f, 14.5f })]
    public void ARemarkFollowsAfterAWhileAndThenThereIsSilence(float[] reports, float[] remarks)
    {
        using var game = new TestGame();
        var events = game.Add(
            new VoiceEvents
            {
                OnChestOpen = new VoiceEventsItem { Delay = 2, NextInvokeTime = 10 },
            }
        );
        var heard = new List<float>();
        // A remark falls on the first frame after its time, up to 0.02 s late, and rounding to
        // tenths removes that.
        events.OnChestOpen.Action.Add(() => heard.Add(MathF.Round((float)Time.Now, 1)));

        game.Step(.001f);
        // A report at 0 gives a remark at 2, and the pause of 10 s counts from the remark, so it
        // ends at 12. The reports at 1, 2.5 and 11.9 are therefore dropped and not saved up, and
        // the one at 12.5 gives a remark at 14.5.
        foreach (var report in reports)
        {
            game.RunFor(report - (float)Time.Now, .02f);
            events.ChestOpen();
        }
        game.RunFor(5, .02f);

        Assert.Equal(remarks, heard);
    }

    [Fact]
    public void ChanceLeavesMostMomentsWithoutRemark()
    {
        using var game = new TestGame();
        var item = new VoiceEventsItem { Chance = .25f };
        var count = 0;
        item.Action.Add(() => count++);

        for (var i = 0; i < 400; i++)
        {
            item.TryInvoke();
            // No game time passes in this loop, so the item is freed by hand for the next try.
            item.CanInvoke = true;
        }

        // 400 tries at a quarter give 100 on average with a spread of about 8.7, so these limits
        // leave some 3.5 spreads on either side for luck.
        Assert.InRange(count, 70, 130);
    }

    /// <summary>A first time belongs to the moment itself: if it is missed, it never comes back.</summary>
    [Fact]
    public void AFirstTimeIsSpecialOnce()
    {
        using var game = new TestGame();
        var events = new VoiceEvents();
        var firstTimes = new VoiceEventsOneTimers { Events = events };
        game.Add(new GameObject("Remarks") { events, firstTimes });
        var heard = new List<string>();
        firstTimes.OnFirstUpgradePickaxe.Action.Add(() => heard.Add("pickaxe"));
        firstTimes.OnFirstEnterShop.Action.Add(() => heard.Add("shop"));
        firstTimes.OnFirstEnterHub.Action.Add(() => heard.Add("hall"));

        Repeat(events.UpgradePickaxe);
        Repeat(events.EnterHub);
        Assert.Equal(["pickaxe"], heard);
        // Visits made before the blacksmith is there are not even counted, which is why a later
        // one can still be the first.
        Assert.Equal(0, DataSaveManager.Instance.GetProperty("VE_HubEnters", 0).Value);
        Assert.Equal(2, DataSaveManager.Instance.GetProperty("VE_PickaxeUpgrades", 0).Value);

        // Blacksmith.IsBuild goes by this saved value, and the visits to the hub count from here
        // on.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        Assert.True(Blacksmith.IsBuild);
        Repeat(events.EnterHub);
        Repeat(events.EnterShop);
        Assert.Equal(["pickaxe", "hall"], heard);

        // Reports the moment twice with time for a remark after each, so a first time that is not
        // remembered would show up as a doubled name.
        void Repeat(Action moment)
        {
            for (var i = 0; i < 2; i++)
            {
                moment();
                game.RunFor(.2f);
            }
        }
    }
}
