using Torvik.Dialogues;
using Torvik.Skills.Knacks;
using Torvik.Ui;

namespace Torvik.Drills;

/// <summary>Lets the player choose one of a few knacks. The game waits meanwhile.</summary>
public sealed class KnackChoice : Component
{
    private IReadOnlyList<PlayerDependentSkill> _offered = [];
    private TimeScaleRequest? _stillness;
    private Action? _done;

    /// <summary>Wishes are ids of knacks; an empty one wants none.</summary>
    public required Page<KnackPage, string> Page { get; init; }
    public required UiAnimState State { get; init; }

    /// <summary>One was chosen.</summary>
    public Signal OnChosen { get; } = [];

    public void Offer(IReadOnlyList<PlayerDependentSkill> skills, Action done)
    {
        (_offered, _done) = (skills, done);
        // Time stands still, and words would stay between the cards.
        SpeechBubble.Silence();
        _stillness ??= Time.RequestScale(0);
        Page.Show(new KnackPage([.. skills.Select(static skill => new KnackCard(skill.Id, skill.Icon, skill.Gift))]));
        State.ChangeAndRegister();
        // Another screen may hold on to its place.
        OnStateChanged(UiAnimStateMachine.CurrentState);
    }

    protected override void OnCreate()
    {
        Page.Wished += Choose;
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnDestroy()
    {
        Page.Wished -= Choose;
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        _stillness?.Release();
    }

    private void Choose(string id)
    {
        if (_done is null)
            return;

        if (_offered.FirstOrDefault(skill => skill.Id == id) is { } chosen)
        {
            chosen.Choose();
            OnChosen.Raise();
        }
        UiAnimStateMachine.SetPreviousState();
    }

    /// <summary>However the screen was left, the way goes on.</summary>
    private void OnStateChanged(UiAnimState? state)
    {
        if (_done is not { } done || State.CompareWith(state))
            return;

        _done = null;
        _stillness?.Release();
        _stillness = null;
        done();
    }
}

public sealed record KnackPage(IReadOnlyList<KnackCard> Cards);

/// <param name="Id">Also names its texts.</param>
/// <param name="Gift">What it brings; null where that is no number.</param>
public sealed record KnackCard(string Id, string Icon, StatChange? Gift);
