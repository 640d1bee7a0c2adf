using Device;

namespace Torvik.Privacy;

/// <summary>What is asked before the first start, one after the other.</summary>
/// <param name="Age">Null until it was said.</param>
/// <param name="Choices">What may be done with what the game knows; nothing without a yes.</param>
public sealed record FirstQuestions(AgeGroup? Age, IReadOnlyList<PrivacyChoice> Choices)
{
    /// <summary>To choose from.</summary>
    public IReadOnlyList<AgeGroup> Ages { get; init; } = AgeGroups.For(leastAge: 13);

    public FirstQuestions After(FirstAnswer answer) =>
        answer switch
        {
            FirstAnswer.Age age => this with { Age = age.Group },
            FirstAnswer.Back => this with { Age = null },
            FirstAnswer.AllowAll all => Allow(_ => true, all.IsAllowed),
            FirstAnswer.Allow one => Allow(choice => choice.Id == one.Choice, one.IsAllowed),
            _ => this,
        };

    private FirstQuestions Allow(Func<PrivacyChoice, bool> isMeant, bool isAllowed) =>
        this with
        {
            Choices = [.. Choices.Select(choice => isMeant(choice) ? choice with { IsAllowed = isAllowed } : choice)],
        };
}

/// <param name="Id">Names its texts: the question, and with "_text" what it means.</param>
public sealed record PrivacyChoice(string Id, string Icon, bool IsAllowed = false);

/// <summary>What the player answers.</summary>
public abstract record FirstAnswer
{
    public sealed record Age(AgeGroup Group) : FirstAnswer;

    public sealed record Allow(string Choice, bool IsAllowed) : FirstAnswer;

    /// <summary>All at once.</summary>
    public sealed record AllowAll(bool IsAllowed) : FirstAnswer;

    /// <summary>Back to the question before.</summary>
    public sealed record Back : FirstAnswer;

    public sealed record Begin : FirstAnswer;
}
