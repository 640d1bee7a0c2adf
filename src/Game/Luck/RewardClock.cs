using Torvik.Analytics;
using Torvik.Manipulators;
using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>
/// A button on which a hand runs round a clock. Where the player stops it, a film brings a reward that many times. Whoever leaves
/// the film may begin it again, but the hand stays.
/// </summary>
public sealed class RewardClock : UIButton
{
    /// <summary>Until the film covers what the hand points at.</summary>
    private const float SecondsToSee = .9f;

    private Action<int>? _won;
    private ClockRewardArea? _meant;

    public required IReadOnlyList<ClockRewardArea> Areas { get; init; }
    public required Rotator Hand { get; init; }
    public required IRewardedAd Film { get; init; }

    /// <summary>From the press until the film is over.</summary>
    [Runtime]
    public bool IsBusy { get; private set; }

    /// <summary>The film has brought nothing, and can be begun again.</summary>
    public Signal OnLeft { get; } = [];

    /// <summary>Appears if there is a film, and goes once it has brought something.</summary>
    /// <param name="won">Told how many times the reward comes.</param>
    /// <returns>Whether it has appeared.</returns>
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

        // A film that was seen counts, also when the screen has gone meanwhile.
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
