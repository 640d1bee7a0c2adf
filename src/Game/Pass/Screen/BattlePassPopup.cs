using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Pass;

/// <summary>A window that shows what the premium side of a season brings, with the button that sells it.</summary>
public sealed class BattlePassPopup : MonoSingleton<BattlePassPopup>
{
    /// <summary>Any answer closes the window: false if the player leaves, true once he has bought.</summary>
    public required Page<PassWare, bool> Page { get; init; }

    /// <summary>The window, which is seen while it is active.</summary>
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
