namespace Torvik.Multiplayer;

/// <summary>
/// Passes the commands of the game that decides over its object to the <see cref="Animator"/> on or below it, in all
/// games of the match. It is for machines and figures of your own. Enemies and players don't need it: they move by
/// their actions, which are shared anyway.
/// </summary>
public sealed partial class NetworkEnemyAnimator : NetworkBehaviour
{
    private const int MostKept = 8;

    private Animator _animator = null!;

    /// <summary>The first parameters that were set, for games that join later or were away for a while.</summary>
    [Networked(Length = MostKept, OnChanged = nameof(CatchUp))]
    private partial NetworkArray<Setting> Kept { get; }

    public void SetTrigger(NameId trigger)
    {
        if (HasStateAuthority)
            RPC_SetParameter(trigger.Value, 1);
    }

    public void Set(NameId parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void Set(NameId parameter, float value)
    {
        if (!HasStateAuthority)
            return;
        RPC_SetParameter(parameter.Value, value);
        for (var i = 0; i < MostKept; i++)
        {
            if (Kept[i].Parameter != 0 && Kept[i].Parameter != parameter.Value)
                continue;
            Kept[i] = new(parameter.Value, value);
            return;
        }
    }

    public void ResetAllTriggers()
    {
        if (HasStateAuthority)
            RPC_UnfireAll();
    }

    /// <param name="transitionDuration">The length of the change in seconds.</param>
    public void PlayCustomAnimation(NameId state, float transitionDuration = 0)
    {
        if (HasStateAuthority)
            RPC_Play(state.Value, transitionDuration);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _animator = GetInChildren<Animator>(inactive: true)!;
        CatchUp();
    }

    private void CatchUp()
    {
        foreach (var (parameter, value) in Kept)
            if (parameter != 0)
                SetParameter(parameter, value);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void SetParameter(int parameter, float value) => _animator.Set(new NameId(parameter), value);

    [Rpc(From.StateAuthority, To.All)]
    private void UnfireAll() => _animator.UnfireAll();

    [Rpc(From.StateAuthority, To.All)]
    private void Play(int state, float fade) => _animator.Play(new NameId(state), fade);

    private readonly record struct Setting(int Parameter, float Value);
}
