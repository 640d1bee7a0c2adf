namespace Torvik.Ui;

/// <summary>Lets the button on its object do something: first <see cref="OnClicked"/>, then all listeners.</summary>
public class UIButton : Component
{
    protected Button Button { get; private set; } = null!;

    public event Action? Clicked;

    public void Click()
    {
        OnClicked();
        Clicked?.Invoke();
    }

    protected override void OnCreate()
    {
        Button = Need<Button>();
        Button.Clicked.Add(Click);
    }

    protected override void OnDestroy() => Button.Clicked.Remove(Click);

    protected virtual void OnClicked() { }
}
