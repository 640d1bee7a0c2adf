using Device;

namespace Torvik.Privacy;

/// <summary>The questions before the first start, one after the other.</summary>
/// <param name="Age">The player's age group; null until he has told it.</param>
/// <param name="Choices">
/// What the game may do with what it knows about the player. Nothing is allowed until he says yes.
/// </param>
public sealed record FirstQuestions(AgeGroup? Age, IReadOnlyList<PrivacyChoice> Choices)
{
    /// <summary>The age groups from which the player chooses.</summary>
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

/// <param name="Id">The key of its texts: the question, and with "_text" its explanation.</param>
public sealed record PrivacyChoice(string Id, string Icon, bool IsAllowed = false);

/// <summary>An answer of the player.</summary>
public abstract record FirstAnswer
{
    public sealed record Age(AgeGroup Group) : FirstAnswer;

    public sealed record Allow(string Choice, bool IsAllowed) : FirstAnswer;

    /// <summary>The same answer to all choices.</summary>
    public sealed record AllowAll(bool IsAllowed) : FirstAnswer;

    /// <summary>Goes back to the question before.</summary>
    public sealed record Back : FirstAnswer;

    public sealed record Begin : FirstAnswer;
}
