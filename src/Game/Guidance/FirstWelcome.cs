using Torvik.Caves;
using Torvik.Dialogues;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.States;
using Torvik.Town;

namespace Torvik.Guidance;

/// <summary>
/// A townsperson who waits for the player's first return. She waves from afar, and speaks as soon as he is there. Her
/// present is given once. If he turns to something else while she speaks, he hears the rest when he comes by again.
/// </summary>
public sealed class FirstWelcome : MonoSingleton<FirstWelcome>
{
    private const float Near = 14;

    /// <summary>
    /// Seconds after which the player counts as arrived: if he was only carried through the town, he is gone by then.
    /// </summary>
    private const float SecondsToArrive = .4f;

    /// <summary>
    /// The longest time that a frame counts for. A frame in which a cave was loaded is long, and doesn't show that the
    /// player stays.
    /// </summary>
    private const float LongestFrame = .05f;

    private IDataProperty<bool> _isOver = null!;
    private Townsperson _person = null!;
    private float _there;
    private IReadOnlyList<DialoguePart>? _rest;

    /// <summary>True if she is about to speak. Then other people don't greet the player.</summary>
    internal bool IsAboutToSpeak => Enabled && _there > 0;

    /// <summary>
    /// True from the landing until everything is said, also while the player turns to somebody else near her.
    /// </summary>
    internal bool IsGoingOn => Enabled && IsNear;

    public required AnimBool Waving { get; init; }
    public required IReadOnlyList<DialoguePart> Lines { get; init; }

    /// <summary>The present that comes with the line that has a gift.</summary>
    public required CurrencyValue Gift { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _isOver = DataSaveManager.Instance.GetProperty("welcomed", false);
        _person = Need<Townsperson>();
        if (_isOver.Value || Beginning.IsOver)
            Enabled = false;
        else
            _person.Animator.Set(Waving, true);
    }

    protected override void OnFrame()
    {
        // Her greeting would only repeat the same.
        _person.StaySilent();
        if (_person.IsInDialogue)
        {
            if (PlayerFacade.Instance is { IsInTown: false })
                DialogueDisplayer.Instance?.TurnOff();
            _person.IsInDialogue = DialogueDisplayer.Instance is { IsShown: true };
            if (_person.IsInDialogue)
                return;

            // If the player walks away during her first line, that counts as said. Otherwise he would hear it each time
            // that he comes home.
            var first = (_rest ?? Lines)[0].Text;
            _rest = DialogueDisplayer.Instance?.Unsaid.Where(line => line.Text != first).ToList();
            Enabled = _rest is { Count: > 0 };
            return;
        }

        _there = IsThere() ? _there + Math.Min(Time.Delta, LongestFrame) : 0;
        if (_there < SecondsToArrive || DialogueDisplayer.Instance is not { State.IsActive: true } displayer)
            return;

        _person.IsInDialogue = true;
        _person.Animator.Set(Waving, false);
        displayer.Show(new Dialogue(_rest ?? Lines, HandOver));
    }

    private bool IsNear =>
        PlayerFacade.Instance is { IsInTown: true } player
        && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < Near;

    private bool IsThere() => IsNear && PlayerFacade.Instance is { Control.IsLocked: false } && !CaveLoader.IsLoading;

    private void HandOver(Vector2? from) =>
        DataSaveManager.Instance.Together(() =>
        {
            _isOver.Value = true;
            Gift.AddWithAnimation(from);
        });
}
