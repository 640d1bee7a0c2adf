namespace Torvik.Ui;

/// <summary>Swallows all touches for a moment, so that a second one can't break off what the first has begun.</summary>
public sealed class InputBlock : MonoSingleton<InputBlock>
{
    /// <summary>Of real time, or a game that stands still could never be woken.</summary>
    private const float BlockSeconds = 1.4f;

    /// <summary>What covers the screen.</summary>
    public required GameObject BlockObj { get; init; }

    public bool IsBlocking => BlockObj.Active;

    /// <summary>Does nothing while it blocks already.</summary>
    public void Block()
    {
        if (IsBlocking)
            return;
        BlockObj.Active = true;
        Run(End());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        BlockObj.Active = false;
    }

    // Nobody would take the cover away any more.
    protected override void OnDisable()
    {
        base.OnDisable();
        BlockObj.Active = false;
    }

    private IEnumerator<Wait> End()
    {
        yield return Wait.RealSeconds(BlockSeconds);
        BlockObj.Active = false;
    }
}

/// <summary>After a click on this button there is no other one for a moment.</summary>
public sealed class InputBlockButton : UIButton
{
    protected override void OnClicked() => InputBlock.Instance?.Block();
}
