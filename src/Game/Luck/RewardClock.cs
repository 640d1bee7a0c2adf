using Torvik.Analytics;
using Torvik.Manipulators;
using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>
/// A button on which a hand runs round a clock. The player stops the hand, and a film then multiplies his reward by the
/// number at which it points. If he leaves the film, he can begin it again, but the hand stays.
/// </summary>
public sealed class RewardClock : UIButton
{
    /// <summary>Seconds in which the player sees where the hand points, before the film covers it.</summary>
    private const float SecondsToSee = .9f;

    private Action<int>? _won;
    private ClockRewardArea? _meant;

    public required IReadOnlyList<ClockRewardArea> Areas { get; init; }
    public required Rotator Hand { get; init; }
    public required IRewardedAd Film { get; init; }

    /// <summary>True from the press until the film is over.</summary>
    [Runtime]
    public bool IsBusy { get; private set; }

    /// <summary>Raised when the player has left the film; he can begin it again.</summary>
    public Signal OnLeft { get; } = [];

    /// <summary>Shows the clock if there is a film, and hides it once that has multiplied the reward.</summary>
    /// <param name="won">Called with the factor for the reward.</param>
    /// <returns>Whether the clock is shown.</returns>
    public bool Offer(Action<int> won)
    {
        (_won, IsBusy) = (won, false);
        Hand.Enabled = true;
        return GameObject.Active = Film.IsAvailable;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!Hand.Enabled || Areas.FirstOrDefault(area => area.IsInRange(Hand.Transform)) is not { } area)
            return;
        _meant?.Blur();
        _meant = area;
        area.Focus();
    }

    protected override void OnClicked()
    {
        if (IsBusy || _meant is null || _won is not { } won)
            return;
        IsBusy = true;
        if (Hand.Enabled)
            foreach (var area in Areas)
                if (area != _meant)
                    area.PlayLooseAnimation();
        Hand.Enabled = false;
        AdsAnalytics.Reward.SetReward("match_reward", _meant.Multiplier);
        Later(SecondsToSee, () => Film.Show(null, Win, Lose), real: true);

        // A film that was seen counts, also if the screen is gone by now.
        void Win()
        {
            (_won, IsBusy) = (null, false);
            won(_meant.Multiplier);
            if (this.Exists())
                GameObject.Active = false;
        }

        void Lose()
        {
            IsBusy = false;
            if (this.Exists())
                OnLeft.Raise();
        }
    }
}
