using Torvik.Dialogues;
using Torvik.Skills.Knacks;
using Torvik.Ui;

namespace Torvik.Drills;

/// <summary>Lets the player choose one of a few knacks. The game stands still until he has.</summary>
public sealed class KnackChoice : Component
{
    private IReadOnlyList<PlayerDependentSkill> _offered = [];
    private TimeScaleRequest? _stillness;
    private Action? _done;

    /// <summary>The page. Its wish is the id of a knack; an empty one wants none.</summary>
    public required Page<KnackPage, string> Page { get; init; }
    public required UiAnimState State { get; init; }

    /// <summary>Raised when a knack was chosen.</summary>
    public Signal OnChosen { get; } = [];

    public void Offer(IReadOnlyList<PlayerDependentSkill> skills, Action done)
    {
        (_offered, _done) = (skills, done);
        // Time stands still, and a speech bubble would stay between the cards.
        SpeechBubble.Silence();
        _stillness ??= Time.RequestScale(0);
        Page.Show(new KnackPage([.. skills.Select(static skill => new KnackCard(skill.Id, skill.Icon, skill.Gift))]));
        State.ChangeAndRegister();
        // Another screen may have kept its place.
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

    /// <summary>Lets the player go on, however he has left the screen.</summary>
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

/// <param name="Id">The id, which also names its texts.</param>
/// <param name="Gift">What the knack brings; null if that is no number.</param>
public sealed record KnackCard(string Id, string Icon, StatChange? Gift);
