/*
 * Shows testers the application's identity, its build and its legal addresses as values to copy.
 * The first two come from static sources and appear even without the metadata service; the rest
 * needs that service, so a label replaces it when there is none.
 */
using Orlith.TesterGUI;

namespace Orlith.Metadata;

public sealed class ApplicationMetadataFoldout : ITesterGUIFoldout
{
    public string Name => "Application Metadata";

    public void FillContent(ElementFactory factory)
    {
        factory.AddCopiableValue("App identifier", Application.Identity.Identifier);
        factory.AddCopiableValue("Build", BuildInfo.InfoString);
        if (Core.GetService<IApplicationMetadataService>() is not { } service)
        {
            factory.AddLabel("StoreApplicationIdentifier: No metadata service");
            return;
        }
        factory.AddCopiableValue("StoreApplicationIdentifier", service.StoreApplicationIdentifier);
        factory.AddCopiableValue("Privacy policy", OrNull(service.GetPrivacyPolicyUrl()));
        factory.AddCopiableValue("Terms of service", OrNull(service.GetTermsOfServiceUrl()));
    }

    /// <summary>
    /// The service gives an empty text for a missing address; here that becomes null.
    /// </summary>
    private static string? OrNull(string text) => text.Length > 0 ? text : null;
}
