namespace Torvik.Ui;

/// <summary>Finds the control of a screen that somebody without a pointer means.</summary>
internal sealed class ControlSearch(ButtonFocus screen)
{
    /// <summary>How much a way aside counts against one straight on.</summary>
    private const float Aside = 2.5f;

    /// <summary>The same up and down within a list, where the next shelf comes before one behind it.</summary>
    private const float AsideOnShelf = 1.5f;

    /// <summary>What lies further aside than this is not in that direction.</summary>
    private const float Narrowest = 0.35f;

    /// <summary>What lies this much further aside than ahead is left for anything straight ahead.</summary>
    private const float RatherAside = 1.8f;

    /// <summary>Pixels, more than any window has.</summary>
    private const float Beyond = 100_000;

    private readonly List<Control> _controls = [];

    /// <summary>It waits to be taken.</summary>
    public static bool IsWaiting(Control control) => control.Get<ChosenFirst>() is not null;

    /// <summary>
    /// The control with which the screen begins. Only looking round leads to those that are left to the player.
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
    /// The nearest in that direction, or the same where there is none. It never skips what lies straight ahead, however wide
    /// that is, in favour of what lies <see cref="RatherAside"/>. It never leaves a list sideways for something above it.
    /// </summary>
    /// <param name="step">Right and up.</param>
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

    /// <summary>What is only read has no controls to go to, nor do the rows of a long list that are out of sight.</summary>
    /// <param name="next">Where the player would go otherwise.</param>
    /// <param name="way">1 down, -1 up.</param>
    /// <returns>What moves on instead.</returns>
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

    /// <summary>The next in the order of the screen, and after the last the first.</summary>
    public Control After(Control chosen)
    {
        FindAll();
        return _controls.Count > 0 ? _controls[(_controls.IndexOf(chosen) + 1) % _controls.Count] : chosen;
    }

    /// <summary>Instead of one that is gone. Once something is taken, what waits to be taken too comes before all else.</summary>
    /// <param name="place">Where that was, in pixels.</param>
    /// <param name="around">What that lay in, from its card outwards.</param>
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

    /// <summary>There is nothing else to press.</summary>
    public bool IsOnly(Control control)
    {
        FindAll();
        return _controls is [var only] && only == control;
    }

    /// <summary>Whoever comes into a list means what he sees of it, and sideways out of it what lies beside it.</summary>
    /// <returns>Null if it is no way at all.</returns>
    private static Way? Measure(Control from, Control to, Vector2 step)
    {
        var (own, list) = (from.GetInParents<Scroll>(), to.GetInParents<Scroll>());
        var isBesideList = step.X != 0 && own is not null && list != own;
        if (isBesideList && !Spans(own!, to, step, room: to.Rect.Height))
            return null;
        var isOutOfSight = list is not null && list != own && !list.Shows(to.GameObject);
        // It may lie beyond the screen's edge, though its list is on the other side.
        if (isOutOfSight && Vector2.Dot(Between(from, list!), step) <= 0)
            return null;

        var way = Between(from, to);
        var along = Vector2.Dot(way, step);
        var aside = (way - along * step).Length();
        // From a list the choice goes to what is near, not to what only lies level with its row.
        var weight =
            isBesideList ? 1
            : step.Y != 0 && own is not null && list == own ? AsideOnShelf
            : Aside;
        var isStraight = along > 0 && !isOutOfSight && Spans(to, from, step) && !from.Transform.IsUnder(to.Transform);
        return new Way(to, list, along, aside, along + weight * aside + (isOutOfSight ? Beyond : 0), isStraight);
    }

    /// <summary>Seen along the step. With its own size as room, any part of the other one is enough, else it is its middle.</summary>
    private static bool Spans(Control wide, Control other, Vector2 step, float room = 0)
    {
        var place = wide.Rect.FromScreen(other.Rect.Middle) - wide.Rect.FromScreen(wide.Rect.Middle);
        var (way, size) = step.X == 0 ? (place.X, wide.Rect.Width) : (place.Y, wide.Rect.Height);
        return MathF.Abs(way) < (size + room) / 2;
    }

    /// <summary>Pixels count y down.</summary>
    private static Vector2 Between(Control from, Control to) =>
        (to.Rect.Middle - from.Rect.Middle) * new Vector2(1, -1);

    private static bool IsLeftToPlayer(Control control) => control.Get<ChosenByHand>() is not null;

    private Control? NearestTo(Vector2 place) =>
        _controls.MinBy(control => Vector2.DistanceSquared(control.Rect.Middle, place));

    /// <summary>What stands in the same card, else on the same shelf, comes before what only lies near.</summary>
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

    /// <summary>From one control to another.</summary>
    /// <param name="List">The list in which the other one lies.</param>
    /// <param name="IsStraight">The other one lies straight ahead, in sight.</param>
    private readonly record struct Way(Control To, Scroll? List, float Along, float Aside, float Cost, bool IsStraight);
}
