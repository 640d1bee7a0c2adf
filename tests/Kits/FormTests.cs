/*
 * Tests the form controls (slider, toggle, dropdown, text field, foldout), the long list and the
 * icon flight through simulated input. Each test builds nodes, puts them on a canvas in a TestGame
 * and then acts through Click, Push and Type, which change InputState.Current and step the game so
 * that the controls react. Since those helpers use the current game and input, a TestGame has to
 * exist before they are called. Results are read from the control or from a list that its callback
 * fills.
 */
using Kits;

namespace Engine.Tests;

public class FormTests
{
    private static void Click(Rect at) => Click(at.Middle);

    /// <summary>
    /// Press and release each get a step of their own, so the controls see the finger down in one
    /// step and up in the next.
    /// </summary>
    private static void Click(Vector2 at)
    {
        InputState.Current.BeginTouch(1, at);
        Game.Current.Step();
        InputState.Current.EndTouch(1);
        Game.Current.Step();
    }

    /// <summary>
    /// All keys are held during the same step, which is what makes a chord such as LeftControl with
    /// X work. They are released before the second step, so the next Push starts with none of them
    /// held.
    /// </summary>
    private static void Push(params Key[] keys)
    {
        foreach (var key in keys)
            InputState.Current.Press(key);
        Game.Current.Step();
        foreach (var key in keys)
            InputState.Current.Release(key);
        Game.Current.Step();
    }

    private static void Type(string text)
    {
        InputState.Current.Type(text);
        Game.Current.Step();
    }

    [Fact]
    public void ASliderFollowsTheFingerAndTellsOnlyNewValues()
    {
        var told = new List<float>();
        var slider = Form.Slider(200, 2, 10, told.Add).At(At.TopLeft, 100, 100).Out(out Slider value);
        value.IsWhole = true;
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[slider]);

        // The track runs from x = 100 to 300, so 200 is half of the range up to 10 and gives 5.
        // The next click at 203 would be 5.15, which rounds to 5 again and is therefore not told.
        Click(new Vector2(200, 112));
        Click(new Vector2(203, 112));
        // Setting 9 silently must not reach the list. The 99 that follows is limited to 10 and is
        // told, which puts the knob at the track's right end, x = 300.
        value.SetSilently(9);
        value.Value = 99;

        Assert.Equal([5, 10], told);
        Assert.Equal(300, value.Handle!.Rect.Middle.X, 1f);
    }

    [Fact]
    public void ASlidersKnobCanBeTakenWhereItStandsOutOfItsTrack()
    {
        var slider = Form.Slider(200).At(At.TopLeft, 100, 100).Out(out Slider value);
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[slider]);

        // At value 0 the knob is centred on the track's start at x = 100, so this touch lands on
        // its overhanging left half. The value then follows the finger itself: x = 200 gives .5,
        // whereas keeping the grip's distance of 10 would give .55 and fail.
        InputState.Current.BeginTouch(1, new Vector2(90, 112));
        Game.Current.Step();
        InputState.Current.MoveTouch(1, new Vector2(200, 112));
        Game.Current.Step();

        Assert.Equal(.5f, value.Value, .01f);
    }

    [Fact]
    public void AToggleSlidesToItsSideAndTellsItsValue()
    {
        var told = new List<bool>();
        var node = Form.Toggle(isOn: false, told.Add).Out(out Toggle toggle);
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[node]);
        game.Step();
        // Read after a step, so that the layout is done and this can serve as the resting place to
        // which the knob must return.
        var off = toggle.Knob!.Rect.Middle.X;

        Click(node.Rect);
        // Gives the knob time to finish its slide before its place is read.
        game.RunFor(0.3f);
        var on = toggle.Knob.Rect.Middle.X;
        Click(node.Rect);
        game.RunFor(0.3f);

        Assert.Equal([true, false], told);
        Assert.True(on > off + 20);
        Assert.Equal(off, toggle.Knob.Rect.Middle.X, 0.1f);
    }

    [Fact]
    public void EveryControlTellsWhetherAClickWasAccepted()
    {
        GameObject[] nodes =
        [
            Ui.Button("Yes", Palette.Green),
            Form.Toggle(isOn: false),
            Form.Slider(100),
            Form.Dropdown(100, ["Low", "High"]),
            Form.Input("Name", 100),
        ];
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[Ui.Column(30).At(At.Top)[nodes]]);
        var answers = new List<(Control, bool)>();
        Canvases.Current.ControlUsed += control => answers.Add((control, true));
        Canvases.Current.ControlRefused += control => answers.Add((control, false));

        // Each control is clicked once while disabled and once while enabled, so one refusal and
        // one acceptance are expected, in that order. A dropdown is closed again afterwards
        // because its open list could cover the controls that are clicked next.
        foreach (var node in nodes)
        {
            var control = node.Need<Control>();
            control.IsInteractable = false;
            Click(node.Rect);
            control.IsInteractable = true;
            Click(node.Rect);
            (control as Dropdown)?.Close();
            game.Step();

            Assert.Equal([(control, false), (control, true)], answers);
            answers.Clear();
        }
    }

    [Fact]
    public void AFieldTakesTypingSelectionAndClipboard()
    {
        var node = Form.Input("Your name", 200, maxLength: 12).Out(out InputField field);
        var submitted = new List<string>();
        field.Submitted.Add(submitted.Add);
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[node]);
        // The field has not been clicked yet, so it must ignore this text.
        Type("nobody listens");
        Assert.Equal("", field.Text);

        Click(node.Rect);
        Assert.True(InputState.Current.IsTyping);
        Type("Zoë <b>");
        // Moves the caret in front of ">", so that the selection back to the start covers only the
        // six characters "Zoë <b".
        Push(Key.Left);
        Push(Key.LeftShift, Key.Home);
        Push(Key.LeftControl, Key.X);
        Assert.Equal(">", field.Text);
        Assert.Equal("Zoë <b", InputState.Current.Clipboard.Text);

        // Pastes at the start, which restores all seven characters. After End, the second paste
        // would make 7 + 6 = 13, so the limit of 12 cuts off its last character, "b".
        Push(Key.LeftControl, Key.V);
        Push(Key.End);
        Push(Key.LeftControl, Key.V);
        Assert.Equal("Zoë <b>Zoë <", field.Text);

        // Enter both submits the text and ends the typing, so the next click enters the field
        // afresh.
        Push(Key.Enter);
        Assert.Equal(["Zoë <b>Zoë <"], submitted);
        Assert.False(InputState.Current.IsTyping);

        Click(node.Rect);
        // After a click into a field that was not being typed in, new text replaces the old
        // content.
        Type("Bo");
        Assert.Equal("Bo", field.Text);
        // The pause keeps the next click from counting as a double click. A single click in a
        // field already in use only places the caret, here behind "Bo", so the "b" is appended.
        game.RunFor(1);
        Click(node.Rect);
        Type("b");
        Assert.Equal("Bob", field.Text);

        // Pretends a keyboard layout on which the key Q produces "A". The shortcut has to go by
        // the letter and not by the key's position, so LeftControl with Q selects everything and
        // "Léa" replaces it.
        InputState.Current.ReadKey = static key => key == Key.Q ? "A" : "?";
        Push(Key.LeftControl, Key.Q);
        Type("Léa");
        Assert.Equal("Léa", field.Text);

        // A double click chooses the whole text.
        game.RunFor(1);
        Click(node.Rect);
        Click(node.Rect);
        Type("Ann");
        Assert.Equal("Ann", field.Text);
    }

    /// <summary>
    /// Unfitting characters are dropped one by one while later ones still count: "-12.5x" loses the
    /// point and the "x" but keeps the 5. A decimal keeps its first point and loses the second, as
    /// well as a minus that is not at the start.
    /// </summary>
    [Theory]
    [InlineData(TextKind.Integer, "-12.5x", "-125")]
    [InlineData(TextKind.Decimal, "1.2.5-", "1.25")]
    [InlineData(TextKind.Any, "a\u0301👩‍🚀b", "a\u0301👩‍🚀b")]
    public void KeepsOutWhatDoesNotBelong(TextKind kind, string typed, string kept)
    {
        var editor = new TextEditor { Kind = kind };
        for (var at = 0; at < typed.Length; )
        {
            // Inserts one visible character at a time, as typing would. The letter with its accent
            // takes two chars and the astronaut five, and neither may be split.
            var length = System.Globalization.StringInfo.GetNextTextElementLength(typed, at);
            editor.Insert(typed.Substring(at, length));
            at += length;
        }

        Assert.Equal(kept, editor.Text);
        if (kind != TextKind.Any)
            return;
        // Steps back over "b", so the two deletions that follow each have to remove a whole
        // visible character, first the astronaut and then the accented letter.
        editor.Move(forward: false);
        editor.Delete(forward: false);
        Assert.Equal("a\u0301b", editor.Text);
        editor.Delete(forward: false);
        Assert.Equal("b", editor.Text);
    }

    [Fact]
    public void ADropdownOpensOverEverythingAndCloses()
    {
        var told = new List<int>();
        var node = Form.Dropdown(200, ["Low", "Middle", "High"], 1, told.Add).Out(out Dropdown dropdown);
        using var game = new TestGame();
        var canvas = game.Add(Ui.Canvas("Screen")[node]);
        Assert.Equal("Middle", dropdown.Caption.Text);

        Click(node.Rect);
        Assert.True(dropdown.IsOpen);
        // A click away from the list must close it without telling a choice; the expected list
        // below holds only the 2.
        Click(new Vector2(10, 10));
        Assert.False(dropdown.IsOpen);

        Click(node.Rect);
        // The labels are collected after opening, since the rows are wanted too. The caption still
        // says "Middle", so it cannot be mistaken for the row "High".
        var rows = canvas.GetAllInChildren<Label>();
        Click(rows.Last(label => label.Text == "High").Rect);

        Assert.Equal([2], told);
        Assert.Equal("High", dropdown.Caption.Text);
        Assert.False(dropdown.IsOpen);
    }

    [Fact]
    public void AFoldoutShowsItsContentWhileOpenAndWhatFollowsMakesRoom()
    {
        var told = new List<bool>();
        var content = new GameObject("Content").Size(100, 80);
        var next = new GameObject("Next").Size(100, 20);
        var node = Form.Foldout("Sounds", content, changed: told.Add);
        var toggle = node.GetInChildren<Toggle>()!;
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[Ui.Column().Stretch().Size(300, 400)[node, next]]);
        game.Step();
        // Needs the step before it, because the place is only meaningful once the column has been
        // laid out.
        var before = next.Rect.Middle.Y;
        Assert.False(content.Active);

        Click(toggle.Rect);
        Assert.True(content.Active);
        // The content is 80 high; the allowance up to 90 leaves room for a gap in the column.
        Assert.InRange(next.Rect.Middle.Y - before, 80, 90);
        Click(toggle.Rect);

        Assert.False(content.Active);
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void ALongListMakesOnlyTheRowsInSight()
    {
        var node = Ui.Scroll(new GameObject("Content")).Size(300, 400);
        var made = 0;
        var list = new VirtualList
        {
            MakeRow = () =>
            {
                made++;
                return Ui.Text("", TextStyles.Small);
            },
            Bind = (row, index) => row.Need<Label>().Text = $"{index}",
            RowHeight = index => index % 2 == 0 ? 20 : 40,
        };
        node.Add(list);
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[node]);

        list.Refresh(3100);
        // Half of the 3100 rows are 20 high and half are 40, so 1550 × 60 = 93000.
        Assert.Equal(93000, node.Need<Scroll>().Content.Rect.Height);
        // Jumps far enough each time that no row stays in sight, which forces rows to be reused.
        // The last jump goes to 3000.
        for (var i = 0; i < 3100; i += 100)
            list.ScrollTo(i);
        Assert.Contains(3000, list.Rows.Keys);
        list.ScrollToEnd();

        Assert.Equal("3099", list.Rows[3099].Need<Label>().Text);
        // Counts the rows made over all the jumps. The view is 400 high and rows average 30, so
        // about 14 fill it; a list that made new rows on each jump would go far beyond 18.
        Assert.InRange(made, 14, 18);
        // Keys go through the rows in this order.
        var rows = list.Rows.OrderBy(static row => row.Value.Transform.Index);
        Assert.Equal(list.Rows.Keys.Order(), rows.Select(static row => row.Key));
        // Things that were chosen in a row are looked for there, so the row must stay the same object.
        var last = list.Rows[3099];
        list.Refresh(3100);
        Assert.Same(last, list.Rows[3099]);
        // The list shrinks while scrolled to its end, so rows that no longer exist must go and the
        // first two must come into sight.
        list.Refresh(2);
        Assert.Equal([0, 1], list.Rows.Keys.Order());
    }

    [Fact]
    public void IconsFlyToTheirTargetOneByOne()
    {
        var purse = Ui.Icon("coin", 40).At(At.TopRight);
        var flight = new IconFlight();
        var left = new List<int>();
        using var game = new TestGame();
        game.Add(Ui.Canvas("Screen")[purse, new GameObject("Flight") { flight }.Fill()]);

        // The callback gets the number of icons still under way, so three icons count down 2, 1,
        // 0. None may arrive within the first half second, and all must have done so after a full
        // one.
        flight.Fly(Icons.Coin, 3, new Vector2(100, 600), purse.Rect, left.Add);
        game.RunFor(0.5f);
        Assert.Empty(left);
        game.RunFor(0.5f);

        Assert.Equal([2, 1, 0], left);
        Assert.False(flight.IsFlying);
    }
}
