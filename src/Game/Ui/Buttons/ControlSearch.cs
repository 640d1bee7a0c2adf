namespace Torvik.Ui;

/// <summary>Finds the control of a screen that a player without a pointer means.</summary>
internal sealed class ControlSearch(ButtonFocus screen)
{
    /// <summary>How much a distance aside counts, compared with one straight ahead.</summary>
    private const float Aside = 2.5f;

    /// <summary>
    /// The same for steps up and down within a list, where the next shelf comes before one behind it.
    /// </summary>
    private const float AsideOnShelf = 1.5f;

    /// <summary>The least way ahead for each unit aside: a control with less is not in that direction.</summary>
    private const float Narrowest = 0.35f;

    /// <summary>
    /// A control that is this many times as far aside as ahead comes after all that are straight ahead.
    /// </summary>
    private const float RatherAside = 1.8f;

    /// <summary>A distance in pixels that is larger than any window.</summary>
    private const float Beyond = 100_000;

    private readonly List<Control> _controls = [];

    /// <summary>Whether something at a control waits to be taken.</summary>
    public static bool IsWaiting(Control control) => control.Get<ChosenFirst>() is not null;

    /// <summary>
    /// The control at which the screen begins. Controls that are <see cref="ChosenByHand"/> only count while the player
    /// looks round with arrows.
    /// </summary>
    public Control? First(bool isLookingRound)
    {
        FindAll();
        return _controls.Find(control => control == screen.FirstButton)
            ?? _controls.Find(IsWaiting)
            ?? _controls.Find(control => control != screen.BackButton && !IsLeftToPlayer(control))
            ?? _controls.Find(static control => !IsLeftToPlayer(control))
            ?? (isLookingRound ? _controls.FirstOrDefault() : null);
    }

    /// <summary>
    /// The nearest control in a direction, or the same one if there is none. It never skips a control straight ahead,
    /// however wide that is, for one that is <see cref="RatherAside"/>. It never leaves a list sideways for a control
    /// above the list.
    /// </summary>
    /// <param name="step">The direction: right and up.</param>
    public Control Next(Control from, Vector2 step)
    {
        FindAll();
        Way? cheapest = null;
        Way? ahead = null;
        foreach (var control in _controls)
        {
            if (control == from || Measure(from, control, step) is not { } way)
                continue;
            if (way.Along > way.Aside * Narrowest && way.Cost < (cheapest?.Cost ?? float.MaxValue))
                cheapest = way;
            if (way.IsStraight && way.Along < (ahead?.Along ?? float.MaxValue))
                ahead = way;
        }
        if (ahead is not { } straight)
            return cheapest?.To ?? from;
        if (cheapest is not { } best || straight.Along < best.Along || best.Aside > best.Along * RatherAside)
            return straight.To;

        var isLevelWithList =
            step.X != 0
            && straight.List is not null
            && straight.List != from.GetInParents<Scroll>()
            && straight.List != best.List;
        return isLevelWithList ? straight.To : best.To;
    }

    /// <summary>
    /// Finds the list that has to move on instead of the choice. Texts have no controls to choose, nor have the rows of
    /// a long list that are out of sight.
    /// </summary>
    /// <param name="next">The control that the player would reach otherwise.</param>
    /// <param name="way">The direction: 1 is down, -1 up.</param>
    /// <returns>The list that moves on; null if the choice does.</returns>
    public Scroll? FindScroll(Control? from, Control? next, float way)
    {
        if (from?.GetInParents<Scroll>() is { } own && HasMore(own))
            return next == from || next?.GetInParents<Scroll>() != own ? own : null;
        if (next != from)
            return null;

        var lists = new List<Scroll>();
        screen.GameObject.GetAllInChildren(lists);
        return lists.Find(HasMore);

        bool HasMore(Scroll list) =>
            list is { IsVertical: true, IsUsable: true }
            && (way > 0 ? list.Offset.Y < list.End.Y - 1 : list.Offset.Y > 1);
    }

    /// <summary>The next control in the order of the screen, and after the last one the first.</summary>
    public Control After(Control chosen)
    {
        FindAll();
        return _controls.Count > 0 ? _controls[(_controls.IndexOf(chosen) + 1) % _controls.Count] : chosen;
    }

    /// <summary>
    /// The control that replaces one that is gone. Once something was taken, other things that wait to be taken come
    /// before all else.
    /// </summary>
    /// <param name="place">The place of the control that is gone, in pixels.</param>
    /// <param name="around">The objects that contained it, from its card outwards.</param>
    public Control? Nearest(Vector2 place, List<Transform> around, bool isLookingRound)
    {
        FindAll();
        _controls.RemoveAll(control => control == screen.BackButton || IsLeftToPlayer(control));
        if (!isLookingRound && _controls.Exists(IsWaiting))
            _controls.RemoveAll(static control => !IsWaiting(control));
        KeepNeighbours(around);
        return NearestTo(place);
    }

    public Control? NearestInSight(Vector2 place, Scroll list)
    {
        FindAll();
        _controls.RemoveAll(control => control.GetInParents<Scroll>() != list || !list.Shows(control.GameObject));
        return NearestTo(place);
    }

    /// <summary>Whether this is the only control.</summary>
    public bool IsOnly(Control control)
    {
        FindAll();
        return _controls is [var only] && only == control;
    }

    /// <summary>
    /// Measures the way from one control to another. A player who comes into a list means the controls that he sees
    /// there; one who leaves it sideways means those beside it.
    /// </summary>
    /// <returns>Null if the other control can't be reached by this step.</returns>
    private static Way? Measure(Control from, Control to, Vector2 step)
    {
        var (own, list) = (from.GetInParents<Scroll>(), to.GetInParents<Scroll>());
        var isBesideList = step.X != 0 && own is not null && list != own;
        if (isBesideList && !Spans(own!, to, step, room: to.Rect.Height))
            return null;
        var isOutOfSight = list is not null && list != own && !list.Shows(to.GameObject);
        // The control may be beyond the screen's edge, though its list is on the other side.
        if (isOutOfSight && Vector2.Dot(Between(from, list!), step) <= 0)
            return null;

        var way = Between(from, to);
        var along = Vector2.Dot(way, step);
        var aside = (way - along * step).Length();
        // From a list, the choice goes to a near control, and not to one that is only level with its row.
        var weight =
            isBesideList ? 1
            : step.Y != 0 && own is not null && list == own ? AsideOnShelf
            : Aside;
        var isStraight = along > 0 && !isOutOfSight && Spans(to, from, step) && !from.Transform.IsUnder(to.Transform);
        return new Way(to, list, along, aside, along + weight * aside + (isOutOfSight ? Beyond : 0), isStraight);
    }

    /// <summary>
    /// Whether one control is as wide as the other's place, seen along the step. With the other's size as room, any
    /// part of that is enough, otherwise its middle has to be within.
    /// </summary>
    private static bool Spans(Control wide, Control other, Vector2 step, float room = 0)
    {
        var place = wide.Rect.FromScreen(other.Rect.Middle) - wide.Rect.FromScreen(wide.Rect.Middle);
        var (way, size) = step.X == 0 ? (place.X, wide.Rect.Width) : (place.Y, wide.Rect.Height);
        return MathF.Abs(way) < (size + room) / 2;
    }

    /// <summary>The way from one control to another, with y up: pixels count y down.</summary>
    private static Vector2 Between(Control from, Control to) =>
        (to.Rect.Middle - from.Rect.Middle) * new Vector2(1, -1);

    private static bool IsLeftToPlayer(Control control) => control.Get<ChosenByHand>() is not null;

    private Control? NearestTo(Vector2 place) =>
        _controls.MinBy(control => Vector2.DistanceSquared(control.Rect.Middle, place));

    /// <summary>
    /// Keeps only controls in the same card, or else on the same shelf, if there are any: they come before others that
    /// are only near.
    /// </summary>
    private void KeepNeighbours(List<Transform> around)
    {
        if (around.Find(group => _controls.Exists(control => control.Transform.IsUnder(group))) is { } shared)
            _controls.RemoveAll(control => !control.Transform.IsUnder(shared));
    }

    private void FindAll()
    {
        _controls.Clear();
        screen.GameObject.GetAllInChildren(_controls);
        _controls.RemoveAll(static control => !control.TakesKeys || !control.IsUsable);
    }

    /// <summary>The way from one control to another.</summary>
    /// <param name="List">The list that contains the other control; null if it is in none.</param>
    /// <param name="IsStraight">True if the other control is straight ahead, and in sight.</param>
    private readonly record struct Way(Control To, Scroll? List, float Along, float Aside, float Cost, bool IsStraight);
}
