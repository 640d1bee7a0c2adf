using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Lets <c>await</c> wait for the end of a tween.</summary>
public readonly struct TweenAwaiter : INotifyCompletion
{
    private readonly TweenRun? _run;

    internal TweenAwaiter(TweenRun? run) => _run = run;

    public bool IsCompleted => _run == null;

    public void OnCompleted(Action continuation) => _run!.Killed += continuation;

    public void GetResult() { }
}
