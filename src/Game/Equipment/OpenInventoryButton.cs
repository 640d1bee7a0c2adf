using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Equipment;

/// <summary>Opens the equipment screen. It has a key too.</summary>
public sealed class OpenInventoryButton : UIButton
{
    private readonly InputState _input = InputState.Current;

    public required UiAnimState InventoryState { get; init; }
    public required UiAnimScalable Anim { get; init; }

    /// <summary>Shown while there is something that the player has not looked at.</summary>
    public required GameObject NewDot { get; init; }

    protected override void OnEnable() => RedrawNews();

    protected override void OnStart()
    {
        InventoryEvents.Instance.CardsAdded += OnCardsAdded;
        // After a match the button is there before the player. Things that nobody wears yet look like news then.
        PlayerFacade.Follow(
            this,
            player => player.Inventory.Controller.AnyItemChanged += RedrawNews,
            player => player.Inventory.Controller.AnyItemChanged -= RedrawNews
        );
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        InventoryEvents.Instance.CardsAdded -= OnCardsAdded;
    }

    protected override void OnFrame()
    {
        if (_input.Keys.WasPressed(Key.I) && !ButtonFocus.HoldsLetters && !_input.IsTyping && Anim.IsShown)
            Button.Click();
    }

    protected override void OnClicked() => InventoryState.ChangeAndRegister();

    // The cards are only counted after the event.
    private void OnCardsAdded(CardAddedInfo info)
    {
        // A hidden button looks for news when it is shown again.
        if (IsActive)
            Later(0, RedrawNews);
    }

    private void RedrawNews() => NewDot.Active = InventoryView.HasNews();
}
