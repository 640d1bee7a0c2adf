/*
 * Draws a tester page from the PatternParameters.Known list, with settings, pattern players and
 * history for each entry, and buttons that simulate or clear a purchase. FillContent compares the
 * list's data with what it last drew and lets AddAll rebuild the page when they differ. AddAll
 * calls Fill for each entry, and Fill uses Mark for the pattern text. The buttons act on the live
 * objects, not on copies.
 */
using System.Globalization;
using Orlith.BusinessLogic;
using Orlith.CrossPromo;
using Orlith.TesterGUI;

namespace Orlith.Advertisements.Selectors;

/// <summary>Shows whose turn it is, and for which players another order is used.</summary>
public sealed class PatternSelectorFoldout : ITesterGUIFoldout
{
    private const int SimulatedPrice = 2;

    public string Name => "Pattern Selector";

    public void FillContent(ElementFactory factory)
    {
        // Null differs from an empty list, so the first Refresh draws the page even when no
        // patterns are loaded.
        SelectorData[]? shown = null;
        Refresh();

        // A pattern may arrive while the page is open.
        void Refresh()
        {
            SelectorData[] known = [.. PatternParameters.Known.Select(static parameters => parameters.Data)];
            if (shown?.SequenceEqual(known) == true)
                return;
            shown = known;
            factory.Clear();
            AddAll(factory);
            // An unchanged list returns before this line, so the timer is set once for each
            // rebuild and not on each check.
            factory.Content.Every(1, Refresh);
        }
    }

    private static void AddAll(ElementFactory factory)
    {
        var loaded = PatternParameters.Known.ToArray();
        factory.AddLabel(loaded.Length > 0 ? "Loaded Patterns:" : "No patterns loaded");
        foreach (var parameters in loaded)
        {
            factory.AddSubFactory($"{parameters.Unit}", part => Fill(part, parameters));
            parameters.History.GetVisualElement(factory);
        }
        // The purchase buttons need this concrete class. With no service, or another
        // implementation, the page ends here.
        if (Core.GetService<IBusinessLogicService>() is not BusinessLogicService business)
            return;

        factory.AddHeader("Simulate payer");
        factory.AddBoolStatus("Is Paying user", () => business.PurchaseStatus.WasPurchaseMade);
        var row = factory.AddRow();
        row.AddButton("Simulate Purchase", Buy);
        row.AddButton("Clear Purchase Status", Clear);

        void Buy()
        {
            business.TrackCustomPurchase(SimulatedPrice, "TEST", "TEST_simulated_purchase");
            factory.LogResult($"This user has just spent {SimulatedPrice}usd");
        }

        void Clear()
        {
            business.ClearPurchaseStatus();
            // The service and the parameters are cleared separately, so each entry on the page is
            // told as well.
            foreach (var parameters in loaded)
                parameters.ForgetPurchase();
            factory.LogResult("Paying user flag cleared.");
        }
    }

    private static void Fill(ElementFactory part, PatternParameters parameters)
    {
        var data = parameters.Data;
        part.AddValueLabel("Timeout", $"{data.TimeoutMs}ms");
        part.AddBoolStatus("Payer Pattern Mechanism On", () => data.PayerPatternOn);
        part.AddBoolStatus("Persistence across sessions", () => data.PersistData);
        part.AddBoolStatus("Ecpm Mechanism On", () => data.EcpmOn);
        if (data.EcpmOn)
            part.AddValueLabel("Ecpm threshold", data.EcpmThreshold.ToString(CultureInfo.InvariantCulture));
        Add("Default Pattern", () => parameters.DefaultPatternPlayer);
        if (data.PayerPatternOn)
            Add("Payer Pattern", () => parameters.PayerPatternPlayer);

        // The player comes as a delegate so that status, label and button look it up when they
        // run. For the pattern "mcb" at index 1 the label reads "m [c] b", followed by the current
        // step.
        void Add(string name, Func<PatternEntryPlayer> player)
        {
            var box = part.AddRoundedBox();
            box.AddBoolStatus(name, () => parameters.Player == player());
            box.AddLabel(() => Mark(player()));
            box.AddButton("Advance Player", () => player().AdvanceStep());
        }
    }

    /// <summary>The pattern with the letter whose turn it is in brackets.</summary>
    private static string Mark(PatternEntryPlayer player) =>
        string.Join(
            ' ',
            player.PatternString.Select((letter, index) => index == player.Index ? $"[{letter}]" : $"{letter}")
        ) + $"  {player.CurrentStep}";
}
