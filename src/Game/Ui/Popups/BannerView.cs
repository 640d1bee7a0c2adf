using Device;

namespace Torvik.Ui;

/// <summary>
/// The frame round an advertisement on the screen, with an offer to be rid of all advertisements. It is never shown
/// empty.
/// </summary>
public sealed class BannerView : MonoSingleton<BannerView>
{
    private UiAnimScalable _anim = null!;
    private bool _isWanted;

    public required Button CloseButton { get; init; }

    /// <summary>The offer; null if there is none.</summary>
    public ISpecialOffer? SpecialOffer { get; set; }

    public bool IsShown => _anim.IsShown;

    private static AdDisplay Display => Handset.Current.AdDisplay;

    public void Show()
    {
        CloseButton.GameObject.Active = SpecialOffer is { CanBuy: true };
        _isWanted = true;
        Refresh();
    }

    public void Hide()
    {
        _isWanted = false;
        Refresh();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _anim = Need<UiAnimScalable>();
        CloseButton.Clicked.Add(OpenOffer);
        Display.BannerChanged += Refresh;
        _anim.Hide();
    }

    protected override void OnDestroy()
    {
        CloseButton.Clicked.Remove(OpenOffer);
        Display.BannerChanged -= Refresh;
    }

    private void Refresh()
    {
        var isShown = _isWanted && Display.Banner != null;
        if (isShown == _anim.IsShown)
            return;
        if (isShown)
            _anim.Show();
        else
            _anim.Hide();
    }

    private void OpenOffer() => SpecialOffer?.Open();
}
