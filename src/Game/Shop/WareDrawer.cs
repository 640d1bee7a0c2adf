using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Sells one thing by itself, anywhere on the screen, and keeps its picture up to date.</summary>
public abstract class WareDrawer<TWare, TWish> : Component
    where TWare : class
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>
    /// The page of the ware. It is seen while the ware can be bought or is sold out. Any wish of it is a purchase.
    /// </summary>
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
