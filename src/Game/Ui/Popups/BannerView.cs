namespace Torvik.Ui;

/// <summary>The strip beside an advertisement that stands on the screen, with an offer to be rid of it.</summary>
public sealed class BannerView : MonoSingleton<BannerView>
{
    private UiAnimScalable _anim = null!;

    public required Button CloseButton { get; init; }

    /// <summary>Without one there is nothing to be rid of it with.</summary>
    public ISpecialOffer? SpecialOffer { get; set; }

    public bool IsShown => _anim.IsShown;

    public void Show()
    {
        CloseButton.GameObject.Active = SpecialOffer is not null;
        if (!_anim.IsShown)
            _anim.Show();
    }

    public void Hide() => _anim.Hide();

    protected override void OnCreate()
    {
        base.OnCreate();
        _anim = Need<UiAnimScalable>();
        CloseButton.Clicked.Add(OpenOffer);
        Hide();
    }

    protected override void OnDestroy() => CloseButton.Clicked.Remove(OpenOffer);

    private void OpenOffer() => SpecialOffer?.Open();
}
