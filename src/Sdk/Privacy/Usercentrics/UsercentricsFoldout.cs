/*
 * Builds a tester's panel that overrides the country, region and popup layout in memory; it asks
 * nothing itself, so the values count from the next question on.
 */
using Device;
using Orlith.TesterGUI;

namespace Orlith.Privacy.Usercentrics;

/// <summary>Lets testers pretend to be in another country, with other laws.</summary>
public sealed class UsercentricsFoldout : ITesterGUIFoldout
{
    public string Name => "Usercentrics";

    public void FillContent(ElementFactory factory)
    {
        var platform = Handset.Current.Privacy;
        // The field shows the platform's country but changes the machine's locale, of which only
        // the region is replaced. Upper case is made without regard to culture, so "br" becomes
        // "BR" on any device.
        factory.AddTextField(
            "Country, as US",
            platform.Country,
            static text => Machine.Locale = Machine.Locale with { Region = text.ToUpperInvariant() }
        );
        factory.AddTextField("Region, as USTX", platform.Region, text => platform.Region = text.ToUpperInvariant());
        factory.AddBoolStatus("Protects minors", () => platform.ProtectsMinors);
        var settings = Core.Config.GetConfigNode<UsercentricsConfigNode>();
        // A choice also forces the popup, which players who have answered wouldn't see otherwise.
        // The settings must change too, because the consent view copies their layout to the
        // platform before it asks.
        factory.AddDropdownField(
            "Popup layout",
            Enum.GetNames<PrivacyLayout>(),
            chosen =>
            {
                (settings.PopupLayout, settings.ForcePopupDisplay) = (Enum.Parse<PrivacyLayout>(chosen), true);
                platform.Layout = settings.PopupLayout;
            },
            $"{settings.PopupLayout}"
        );
        factory.AddLabel("All hold until the game ends. \"Consent\" asks anew.").Color = UIStyles.DimColor;
    }
}
