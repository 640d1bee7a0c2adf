using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Sells one thing by itself, wherever it lies on the screen, and keeps what is seen of it up to date.</summary>
public abstract class WareDrawer<TWare, TWish> : Component
    where TWare : class
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>Seen while the ware can be had or is sold out. Any wish is a purchase.</summary>
    public required Page<TWare, TWish> Page { get; init; }

    protected virtual bool IsOnShelf => true;

    public void Draw()
    {
        Page.GameObject.Active = IsOnShelf;
        Page.Show(Show());
    }

    protected abstract TWare Show();

    protected abstract void Buy(TWish wish);

    protected override void OnCreate() => Page.Wished += OnWished;

    protected override void OnEnable()
    {
        Draw();
        Every(SecondsBetweenLooks, Draw, real: true);
    }

    private void OnWished(TWish wish)
    {
        Buy(wish);
        Draw();
    }
}
