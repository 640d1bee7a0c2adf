namespace Torvik.Ui;

/// <summary>Sets its place and size by itself: when it is created, and before each picture.</summary>
public abstract class SelfFitting : Component
{
    protected override void OnEnable() => Fit();

    protected override void OnLateFrame() => Fit();

    protected abstract void Fit();
}
