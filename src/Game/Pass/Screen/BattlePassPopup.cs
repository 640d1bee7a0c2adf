using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Pass;

/// <summary>Says what the premium side of a season brings, beside the button that sells it.</summary>
public sealed class BattlePassPopup : MonoSingleton<BattlePassPopup>
{
    /// <summary>Any wish ends it: false of whoever leaves, true once it is bought.</summary>
    public required Page<PassWare, bool> Page { get; init; }

    /// <summary>Seen while it is active.</summary>
    public required GameObject Window { get; init; }

    public void Show(PassWare pass)
    {
        Page.Show(pass);
        Window.Active = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += _ => Window.Active = false;
    }
}
