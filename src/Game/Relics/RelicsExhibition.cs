using Torvik.Cameras;
using Torvik.Dialogues;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Town.Buildings;

namespace Torvik.Relics;

/// <summary>
/// All relics of the Lost Property Office, and the place where the player hands over the parts that he has found.
/// </summary>
public sealed class RelicsExhibition : Component
{
    private const float SecondsToAdmire = .6f;
    private const float SecondsOfLastPart = 1.4f;

    public required IReadOnlyList<RelicShelf> Expositions { get; init; }

    /// <summary>The place where the player hands over parts. It is there only while he has some.</summary>
    public required UiTrigger Place { get; init; }

    /// <summary>Shows the table while the parts find their places.</summary>
    public required GreatMoment Moment { get; init; }

    /// <summary>The keeper, who tells the story of each relic that is whole.</summary>
    public required Townsperson Keeper { get; init; }

    protected override void OnEnable()
    {
        Place.OnSelected.Add(OnTriggerSelected);
        RelicPartTemplate.FoundRelicsCountChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable()
    {
        CancelCalls();
        Place.OnSelected.Remove(OnTriggerSelected);
        RelicPartTemplate.FoundRelicsCountChanged -= Refresh;
    }

    private void Refresh()
    {
        Place.GameObject.Active = Expositions.Any(static shelf => shelf.Exhibit.HowMuchMoreToPlace > 0);
        foreach (var shelf in Expositions)
            shelf.Reward.GameObject.Active = shelf.Exhibit.FullRelic.IsCompleted && !shelf.Reward.IsTaken;
    }

    private void OnTriggerSelected()
    {
        var delay = 0f;
        foreach (var shelf in Expositions)
        {
            if (shelf.Exhibit.HowMuchMoreToPlace == 0)
                continue;

            Later(delay, () => Show(shelf));
            delay += SecondsToAdmire + shelf.Exhibit.HowMuchMoreToPlace * SecondsToAdmire;
        }
        Moment.Duration = delay + SecondsOfLastPart;
        SpeechBubble.Silence();
        Moment.Show();
    }

    private void Show(RelicShelf shelf)
    {
        var seconds = shelf.Exhibit.Place() + SecondsToAdmire;
        Later(seconds, () => End(shelf));
    }

    private void End(RelicShelf shelf)
    {
        if (shelf.Exhibit.CheckCompleted())
            Keeper.Say(shelf.Story);
        Refresh();
    }
}

/// <param name="Story">What the keeper says once the relic is whole.</param>
/// <param name="Reward">The reward for the player who has brought the last part.</param>
public sealed record RelicShelf(RelicExhibit Exhibit, SpokenText Story, ThankYouBox Reward);
