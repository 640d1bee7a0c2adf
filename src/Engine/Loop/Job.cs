using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The result of an async method that ends with its component. After each await the method goes on only while the
/// component exists; otherwise it is cancelled. Its <c>finally</c> blocks do not run then, so clean up in OnDestroy. In
/// static code it is a plain task.
/// </summary>
[AsyncMethodBuilder(typeof(JobBuilder))]
public sealed class Job(Task task)
{
    public bool IsCompleted => task.IsCompleted;
    public bool IsCanceled => task.IsCanceled;

    public static implicit operator Task(Job job) => job.Task;

    internal Task Task => task;

    public TaskAwaiter GetAwaiter() => task.GetAwaiter();

    /// <summary>For a job that is not awaited: its error is reported.</summary>
    public void Forget() => task.Forget();
}
