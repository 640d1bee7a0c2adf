namespace Engine;

/// <summary>The hooks that a component class overrides; the engine calls no others.</summary>
[Flags]
internal enum Hooks
{
    Create = 1,
    Enable = 2,
    Start = 4,
    Frame = 8,
    Late = 16,
    Step = 32,
    Disable = 64,
    Destroy = 128,
    TriggerEnter = 256,
    TriggerExit = 512,
    Pause = 1024,
    Focus = 2048,
    Quit = 4096,
    NetworkTick = 8192,
    CollisionEnter = 16384,
    CollisionExit = 32768,
}
