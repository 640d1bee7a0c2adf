/*
 * Checks what the inspector side of the tester's overlay is built from: type lists, the trimming
 * of renderers, event logs, switches and log foldouts. The tests of page elements share TeaPage,
 * whose content is whatever action the test puts in Fill. They register this assembly, then make
 * the Desk, then set Fill, and only then open the page, because opening it runs the action.
 */
using Orlith.TesterGUI;

namespace Orlith.Tests;

public sealed class InspectorTests
{
    [Fact]
    public void ListsOfferTypesByTheirNames()
    {
        var types = new TypeSelectorAttribute(typeof(Joint));

        Assert.Equal(
            ["NONE", "Engine/ConfigurableJoint", "Engine/FixedJoint", "Engine/HingeJoint"],
            types.VisibleElements
        );
        // The search ignores case and also drops the NONE entry, which is there only in the
        // unfiltered list.
        Assert.Equal(["Engine/HingeJoint"], types.GetFilteredElements("HINGE"));
        // Nothing can derive from a sealed class, and the class itself isn't offered, so only NONE
        // is left.
        Assert.Equal(["NONE"], new TypeSelectorAttribute(typeof(InspectorTests)).Elements);
    }

    [Fact]
    public void RenderersAreLeftOutByModelAndByComponent()
    {
        using var game = new TestGame();
        var model = new Model("Hat", static _ => new Mesh("Hat", [], []));
        MeshRenderer[] all = [new() { Model = model }, new(), new(), new()];
        game.Add(new GameObject("Hat") { all[0] });
        game.Add(
            new GameObject("Lamp")
            {
                all[1],
                new PointLight(),
                new GameObject("Shade") { all[2] },
            }
        );
        game.Add(new GameObject("Cup") { all[3] });
        var type = typeof(PointLight).AssemblyQualifiedName!;

        // Index 0 always goes because of its model. Without IncludeInChildren the light takes both
        // Lamp (1) and the Shade below it (2); with it, only Lamp goes. With Include set as well,
        // the component takes none away.
        Assert.Equal([3], Left(new() { Type = type }));
        Assert.Equal([2, 3], Left(new() { Type = type, IncludeInChildren = true }));
        Assert.Equal(
            [1, 2, 3],
            Left(
                new()
                {
                    Type = type,
                    IncludeInChildren = true,
                    Include = true,
                }
            )
        );

        int[] Left(ComponentRestriction restriction)
        {
            var renderers = all.ToList();
            // Trim removes from the list that it is given, hence the copy. The answer is in
            // indices of all, so it tells which renderers stayed.
            new SearchRestriction
            {
                MaterialRestrictions = [new() { Material = model }],
                ComponentRestrictions = [restriction],
            }.Trim(renderers);
            return [.. renderers.Select(one => Array.IndexOf(all, one))];
        }
    }

    [Fact]
    public void ALogKeepsItsLatestLines()
    {
        ReflectionUtility.Register(typeof(TeaPage).Assembly);
        using var desk = new Desk();
        var history = new EventHistory("Tea");
        TeaPage.Fill.Value = factory => history.GetVisualElement(factory);
        desk.Open("Tea page");
        Assert.Contains("> Tea Event Log", desk.Paper.Read());

        for (var i = 1; i <= 21; i++)
            history.AddToHistory($"cup {i}");
        desk.Game.Step();
        // The heading counts what was ever added, 21, although only 20 entries are kept.
        desk.Paper.Press("Tea Event Log (21)");
        desk.Game.Step();

        var lines = desk.Paper.Read().ToArray();
        Assert.Contains("(1 earlier entries removed)", lines);
        // Whole lines are compared, so "cup 10" doesn't count as "cup 1".
        Assert.DoesNotContain("cup 1", lines);
        Assert.Contains("cup 21", lines);
    }

    [Fact]
    public void SwitchesStayAsTheyWereLeftAndTellEachPress()
    {
        ReflectionUtility.Register(typeof(TeaPage).Assembly);
        using var desk = new Desk();
        var told = new List<string>();
        TeaPage.Fill.Value = factory =>
        {
            factory.AddToggle("Sugar", new PrefsParam<bool>("sugar", false), isOn => told.Add($"sugar {isOn}"));
            factory.AddOnOffToggle("Kettle", false, () => told.Add("on"), () => told.Add("off"));
        };
        desk.Open("Tea page");
        Assert.Contains("Kettle: off", desk.Paper.Read());

        foreach (var button in (string[])["Sugar", "On", "On"])
            desk.Paper.Press(button);

        // The second press of On changes nothing but is still told. A toggle reports its new state
        // instead, here True.
        Assert.Equal(["sugar True", "on", "on"], told);
        Assert.Contains("Kettle: on", desk.Paper.Read());
        desk.Overlay.Hide();
        desk.Overlay.Show();
        Assert.Contains("+ Sugar", desk.Paper.Read());
    }

    [Fact]
    public void APartOfALogKeepsAsManyLinesAsItMay()
    {
        ReflectionUtility.Register(typeof(TeaPage).Assembly);
        using var desk = new Desk();
        LogFoldout log = null!;
        TeaPage.Fill.Value = factory => log = factory.AddLogFoldout("Cups");
        desk.Open("Tea page");
        (log.Capacity, log.LogTimes) = (2, false);

        foreach (var cup in (string[])["first", "second", "third"])
            log.LogSent(cup);
        desk.Paper.Read();
        Assert.True(log.Foldout.Opacity < 1, "Its heading fades while it is shut, too.");
        desk.Paper.Press("Cups (3)");

        var lines = desk.Paper.Read().ToArray();
        // With room for two, "first" is dropped, while the heading above still counts three.
        Assert.Contains("1 lines removed", lines);
        Assert.Equal(["→ second", "→ third"], lines.Where(static line => line.StartsWith('→')));
    }

    public sealed class TeaPage : ITesterGUIFoldout
    {
        internal static readonly PerGame<Action<ElementFactory>?> Fill = new();

        public string Name => "Tea page";

        /// <summary>
        /// Without an action in Fill the page stays empty, so it does no harm in tests that don't
        /// use it.
        /// </summary>
        public void FillContent(ElementFactory factory) => Fill.Value?.Invoke(factory);
    }
}
