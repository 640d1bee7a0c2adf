/*
 * Draws one module as a row with a copy button, its name and its version. The constructor shows
 * what is known locally, with a dimmed name; Show then rewrites the row from the online verdict.
 */
using Orlith.TesterGUI;

namespace Orlith.ModuleInfo;

/// <summary>One module on the testers' page.</summary>
internal sealed class ModuleLine
{
    private const float SettledOpacity = .4f;

    /// <summary>
    /// Weeks behind from which on they are shown. With fewer, the number of newer versions is enough.
    /// </summary>
    private const int ManyWeeks = 5;

    private readonly ElementFactory _row;
    private readonly ButtonElement _copy;
    private readonly TextElement _name;
    private readonly TextElement _version;

    public ModuleLine(ElementFactory page, string name, string version)
    {
        _row = page.AddRow();
        _copy = _row.AddButton("Copy", () => InputState.Current.Clipboard.Text = version);
        _name = _row.AddLabel(name);
        _name.Color = UIStyles.DimColor;
        _version = _row.AddLabel(version);
    }

    /// <summary>
    /// Adds to what the row already has: a second call would repeat the labels or the text after
    /// the name. The page hides its update button after a report, which keeps it to one round.
    /// </summary>
    public void Show(CoreModuleDataWithStatus verdict)
    {
        // The local version makes way for the verdict. The copy button still has its text, but is
        // hidden too when the status is 0.
        _version.IsShown = false;
        if (verdict.Status == 0)
        {
            _copy.IsShown = false;
            _name.Color = UIStyles.NormalColor;
            _name.Text += $" [{verdict.CurrentVersion}] (No known major issues)";
            _row.Content.Opacity = SettledOpacity;
        }
        else
        {
            _row.AddLabel(verdict.StatusDetails ?? "").Color = verdict.Status switch
            {
                1 or 2 => UIStyles.WarningColor,
                3 => UIStyles.ErrorColor,
                _ => UIStyles.NormalColor,
            };
        }
        // Independent of the status, so a settled row can also get this label. With 3 newer
        // versions, 34 days give 4 weeks and only the count is shown; 35 days give 5 and the weeks
        // are added.
        if (verdict.NewerPublicVersionsCount > 0)
            _row.AddLabel(
                $"Module is {verdict.NewerPublicVersionsCount} versions behind"
                    + (verdict.WeeksBehind >= ManyWeeks ? $" ({verdict.WeeksBehind} weeks older than newest)" : "")
            );
    }
}
