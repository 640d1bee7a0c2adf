namespace Engine;

/// <summary>What a task of a <see cref="TaskTree"/> says at the end of a frame. All but Running end it.</summary>
public enum TaskResult
{
    Inactive,
    Failure,
    Success,
    Running,
}
