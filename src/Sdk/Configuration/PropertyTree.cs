/*
 * Holds nested names with text values and merges one such tree into another. A lookup cuts the
 * path at its first separator and hands the rest to the subtree of that name, so a tree searches
 * only its own two dictionaries. Outside a merge, the add and remove methods raise ObjectChanged
 * on the tree they are called on, not on its parents. Update goes down level by level and writes
 * into the SmartProperty objects that exist, so their listeners stay attached. KeepOnly is the
 * counterpart for subclasses: it removes what Update would leave, but takes over no values and
 * raises no event.
 */
namespace Orlith;

/// <summary>
/// Named text values and named subtrees. Paths join names with "/"; a name is either a value or a subtree.
/// </summary>
public class PropertyTree
{
    public const char ConfigTreeSeparatorChar = '/';

    private readonly OrderedDictionary<string, SmartProperty<string>> _properties;
    private readonly OrderedDictionary<string, PropertyTree> _propertyTrees;
    /// <summary>
    /// True only while Update changes the dictionaries. RaiseChanged is silent then, because Update
    /// reports the merge itself at its end.
    /// </summary>
    private bool _isMerging;

    public PropertyTree()
    {
        _properties = [];
        _propertyTrees = [];
    }

    /// <summary>Makes another view of the same content: what one changes, the other shows.</summary>
    protected PropertyTree(PropertyTree content)
    {
        // Both dictionaries are shared by reference, but HasSequentialLayout is copied as it
        // stands now, and the listeners of ObjectChanged stay with the view they subscribed to.
        _properties = content._properties;
        _propertyTrees = content._propertyTrees;
        HasSequentialLayout = content.HasSequentialLayout;
    }

    /// <summary>Raised once for each change of the tree's content. A merge is one change.</summary>
    public event Action? ObjectChanged;

    /// <summary>True if the tree is a list: its names are "0", "1" and so on.</summary>
    public bool HasSequentialLayout { get; internal set; }

    public IReadOnlyDictionary<string, SmartProperty<string>> Properties => _properties;

    public IReadOnlyDictionary<string, PropertyTree> PropertyTrees => _propertyTrees;

    public int Count => _properties.Count + _propertyTrees.Count;

    /// <summary>The names of a list's elements, in their order. A change may have left gaps.</summary>
    internal IEnumerable<string> ElementNames =>
        _properties
            .Keys.Concat(_propertyTrees.Keys)
            .OrderBy(static name => int.TryParse(name, out var index) ? index : int.MaxValue);

    public SmartProperty<string>? GetProperty(string path)
    {
        if (IsEmpty(path))
            return null;

        // The whole path is tried as one name first, so a name that itself contains "/" is found
        // before the path is split.
        return _properties.GetValueOrDefault(path)
            ?? (Split(path, out var first, out var rest) ? GetPropertyTree(first)?.GetProperty(rest) : null);
    }

    /// <summary>Finds the value or adds it, with all subtrees on the way.</summary>
    public SmartProperty<string>? GetProperty(string path, string defaultValue)
    {
        if (IsEmpty(path))
            return null;

        if (_properties.TryGetValue(path, out var known))
            return known;
        if (!Split(path, out var first, out var rest))
            return AddProperty(path, defaultValue);

        // With "a/b" on an empty tree this adds the subtree "a", then the call below adds "b"
        // inside it. If "a" is a value here, AddPropertyTree refuses the name and the result is
        // null, unless Exceptions.Throw throws.
        var tree = _propertyTrees.GetValueOrDefault(first) ?? AddPropertyTree(first, new PropertyTree());
        return tree?.GetProperty(rest, defaultValue);
    }

    public PropertyTree? GetPropertyTree(string path)
    {
        if (_propertyTrees.TryGetValue(path, out var known))
            return known;
        // A single missing name gives null without a log entry. The warning below is for a longer
        // path whose first name has no subtree.
        if (!Split(path, out var first, out var rest))
            return null;
        if (_propertyTrees.TryGetValue(first, out var tree))
            return tree.GetPropertyTree(rest);

        Log.WarningFormat("Requested path {0} cannot be resolved in property tree ", path);
        return null;
    }

    public bool ContainsPropertyKey(string path) =>
        _properties.ContainsKey(path)
        || Split(path, out var first, out var rest)
            && _propertyTrees.TryGetValue(first, out var tree)
            && tree.ContainsPropertyKey(rest);

    public bool ContainsPropertyTreeKey(string path) =>
        _propertyTrees.ContainsKey(path)
        || Split(path, out var first, out var rest)
            && _propertyTrees.TryGetValue(first, out var tree)
            && tree.ContainsPropertyTreeKey(rest);

    public bool ContainsKey(string path) => ContainsPropertyKey(path) || ContainsPropertyTreeKey(path);

    public SmartProperty<string>? AddProperty(string name, string value) => AddProperty(name, new JsonProperty(value));

    public SmartProperty<string>? AddProperty(string name, SmartProperty<string> property)
    {
        if (IsEmpty(name))
            return null;
        // Values and subtrees share one set of names, so a subtree called the same also blocks the
        // value.
        if (IsTaken(name))
        {
            Exceptions.Throw(
                new ArgumentException(
                    $"A property with the same key '{name}' already exists in the property tree. Consider using AddOrUpdateProperty method if you want different behaviour."
                )
            );
            return null;
        }

        _properties.Add(name, property);
        RaiseChanged();
        return property;
    }

    public SmartProperty<string>? AddOrUpdateProperty(string path, string value)
    {
        if (IsEmpty(path))
            return null;
        if (GetProperty(path) is not { } property)
            return AddProperty(path, value);

        // Writing into the existing property keeps its listeners, and the setter tells them if the
        // text differs. ObjectChanged is then raised on the tree that was asked, also when the
        // property lies in a subtree.
        property.Value = value;
        RaiseChanged();
        return property;
    }

    public PropertyTree? AddPropertyTree(string name, PropertyTree tree)
    {
        if (IsEmpty(name))
            return null;
        if (IsTaken(name))
        {
            Exceptions.Throw(
                new ArgumentException(
                    $"A property tree with the same key '{name}' already exists in the property tree."
                )
            );
            return null;
        }

        // The tree is stored itself, not a copy, so later changes through the caller's reference
        // show here too.
        _propertyTrees.Add(name, tree);
        RaiseChanged();
        return tree;
    }

    /// <summary>
    /// Takes a direct name, not a path to split. ObjectChanged is raised only if something was
    /// removed.
    /// </summary>
    public bool RemoveProperty(string name) => !IsEmpty(name) && Removed(_properties.Remove(name));

    public bool RemovePropertyTree(string name) => !IsEmpty(name) && Removed(_propertyTrees.Remove(name));

    /// <summary>
    /// Merges another tree into this one. It never deletes values; what is new is shared with the other tree.
    /// </summary>
    public virtual void Update(PropertyTree other)
    {
        // Properties whose text differed, each with its text before the merge, which
        // SendUpdateEvent needs after the new one is stored.
        List<(SmartProperty<string> Property, string OldValue)> changed = [];
        _isMerging = true;
        try
        {
            foreach (var (name, tree) in other._propertyTrees)
                MergeTree(name, tree);
            foreach (var (name, property) in other._properties)
                MergeProperty(name, property, changed);
        }
        finally
        {
            _isMerging = false;
        }

        // The events wait until this level is merged, so a listener doesn't see some of its values
        // new and others old. Subtrees that existed before have already sent theirs, from their
        // own Update.
        foreach (var (property, oldValue) in changed)
            property.SendUpdateEvent(oldValue);
        OnObjectChanged();
    }

    /// <summary>
    /// Removes all that another tree lacks. Direct subtrees stay, empty if need be, because settings are read from
    /// them.
    /// </summary>
    protected void KeepOnly(PropertyTree other)
    {
        RemoveValuesWithout(other);
        // The loop runs over a copy because removing an entry would invalidate an enumeration of
        // the dictionary itself. For example, own subtrees a {x, b {y}} and c {z} against a {x}
        // end as a {x} and an empty c.
        foreach (var (name, tree) in _propertyTrees.ToArray())
        {
            // Where the other tree has a value, the subtree must go: MergeProperty would otherwise
            // refuse to put a value other than "null" in its place.
            if (other._properties.ContainsKey(name))
                _propertyTrees.Remove(name);
            else
                tree.RemoveAllWithout(other._propertyTrees.GetValueOrDefault(name) ?? new PropertyTree());
        }
    }

    private void RemoveAllWithout(PropertyTree other)
    {
        RemoveValuesWithout(other);
        foreach (var (name, tree) in _propertyTrees.ToArray())
        {
            // Below the direct subtrees, one that is missing in the other tree goes as a whole
            // instead of staying empty. That also makes room if the other tree has a value of that
            // name.
            if (other._propertyTrees.TryGetValue(name, out var kept))
                tree.RemoveAllWithout(kept);
            else
                _propertyTrees.Remove(name);
        }
    }

    private void RemoveValuesWithout(PropertyTree other)
    {
        foreach (var name in _properties.Keys.Where(name => !other._properties.ContainsKey(name)).ToArray())
            _properties.Remove(name);
    }

    protected virtual void OnObjectChanged() => ObjectChanged?.Invoke();

    private void MergeTree(string name, PropertyTree tree)
    {
        if (_propertyTrees.TryGetValue(name, out var own))
        {
            // Merging into the own subtree keeps the object, so code that holds it sees the new
            // values and its listeners are told.
            own.Update(tree);
            return;
        }

        // A subtree replaces a value of the same name, so that the name doesn't end up in both
        // dictionaries.
        _properties.Remove(name);
        _propertyTrees.Add(name, tree);
    }

    private void MergeProperty(
        string name,
        SmartProperty<string> property,
        List<(SmartProperty<string>, string)> changed
    )
    {
        if (_propertyTrees.ContainsKey(name))
        {
            // Only the text "null" may replace a subtree: it removes the subtree and is then added
            // as a value below. Other text leaves the subtree as it is.
            if (property.Value != "null")
            {
                Log.Warning("The change from PropertyTree to Property is not supported for values other than 'null'!");
                return;
            }
            _propertyTrees.Remove(name);
        }

        if (!_properties.TryGetValue(name, out var own))
        {
            // A new property has no earlier text to report, so it isn't put in the list of
            // changes.
            _properties.Add(name, property);
            return;
        }

        // This must come before own.Update, while own.Value is still the old text. If "5" is
        // changed to "7" and the change has no Replaced of its own, Replaced becomes "5".
        if (own is JsonProperty written && property is JsonProperty change)
            (written.ObjectType, written.Replaced) = (change.ObjectType, change.Replaced ?? own.Value);
        var oldValue = own.Value;
        if (own.Update(property.Value))
            changed.Add((own, oldValue));
    }

    private bool IsTaken(string name) => _properties.ContainsKey(name) || _propertyTrees.ContainsKey(name);

    private bool Removed(bool removed)
    {
        if (removed)
            RaiseChanged();
        return removed;
    }

    private void RaiseChanged()
    {
        if (!_isMerging)
            OnObjectChanged();
    }

    private static bool IsEmpty(string key)
    {
        if (!string.IsNullOrEmpty(key))
            return false;

        // The true below makes the callers stop with null or false if Exceptions.Throw returns.
        Exceptions.Throw(new ArgumentNullException(nameof(key)));
        return true;
    }

    /// <summary>
    /// Cuts at the first separator only: "a/b/c" gives "a" and "b/c" with true, while "a" gives "a"
    /// and an empty rest with false.
    /// </summary>
    private static bool Split(string path, out string first, out string rest)
    {
        var at = path.IndexOf(ConfigTreeSeparatorChar);
        first = at < 0 ? path : path[..at];
        rest = at < 0 ? "" : path[(at + 1)..];
        return at >= 0;
    }
}
