namespace Torvik.Ui;

/// <summary>Blocks all touches for a moment, so that a second one can't break off what the first has begun.</summary>
public sealed class InputBlock : MonoSingleton<InputBlock>
{
    /// <summary>Seconds of real time: with game time, the block would never end while the game stands still.</summary>
    private const float BlockSeconds = 1.4f;

    /// <summary>The object that covers the screen.</summary>
    public required GameObject BlockObj { get; init; }

    public bool IsBlocking => BlockObj.Active;

    /// <summary>Blocks touches. It does nothing if they are already blocked.</summary>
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

    // Otherwise the cover would never go again.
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

/// <summary>A button after whose click no other can be clicked for a moment.</summary>
public sealed class InputBlockButton : UIButton
{
    protected override void OnClicked() => InputBlock.Instance?.Block();
}
