/*
 * Gives testers a button that reports an exception through the crash service and, behind a
 * confirmation, a real crash.
 */
using Orlith.TesterGUI;

namespace Orlith.Firebase;

public sealed class FirebaseCrashlyticsFoldout : ITesterGUIFoldout
{
    public string Name => "FirebaseCrashlytics";

    public void FillContent(ElementFactory factory)
    {
        factory.AddButton(
            "Report an exception",
            () =>
            {
                // The service is looked up at each click, and without one nothing is reported. The
                // result line is logged either way, hence its wording.
                Core.GetService<IFirebaseCrashlyticsService>()?.LogException("This is a test exception, ignore.");
                factory.LogResult($"With consent it is in {FirebaseCrashlyticsService.LogName}");
            }
        );
        factory.AddConfirmation("Crash", CleanupFoldout.Crash);
    }
}
