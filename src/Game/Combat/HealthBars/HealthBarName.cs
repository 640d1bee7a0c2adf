namespace Torvik.Combat;

/// <summary>Says whose health a bar shows.</summary>
public sealed class HealthBarName : Component
{
    public required Label NameText { get; set; }

    public void SetName(string newName) => NameText.Text = newName;
}
