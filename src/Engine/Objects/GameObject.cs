using System.Collections;

namespace Engine;

/// <summary>
/// A thing in a scene: a name, a pose, components and children. It does nothing before its tree is added to a scene.
/// </summary>
#pragma warning disable CS0660, CS0661 // the operators compare references, like those of every other class
public sealed class GameObject : IEnumerable<GameObject>
#pragma warning restore CS0660, CS0661
{
    [ProcessWide("only numbers objects")]
    private static int _lastId;

    internal readonly List<Component> Parts = new(4);

    /// <summary>True if it is active together with everything above it, as the components know it.</summary>
    internal bool InHierarchy;

    /// <summary>True if destruction is ordered for this object or one above it.</summary>
    internal bool Doomed;

    /// <summary>True if destruction is ordered for this very object.</summary>
    internal bool Condemned;
    internal bool Dead;

    /// <summary>The rectangle on a canvas; null until it is first asked for.</summary>
    internal Rect? OwnRect;

    /// <summary>How often the object became active; tells the lives of a pooled object apart.</summary>
    internal int Lives;

    private bool _active;

    public GameObject(
        string name = "",
        Vector3 at = default,
        Vector3 turn = default,
        Vector3? size = null,
        int layer = 0,
        string tag = "",
        bool active = true
    )
    {
        Name = name;
        Tag = tag;
        _active = active;
        Id = Interlocked.Increment(ref _lastId);
        var rotation = turn == default ? Quaternion.Identity : Angles.ToRotation(turn);
        Transform = new Transform(this, at, rotation, size ?? Vector3.One);
        Layer = layer;
    }

    public string Name { get; set; }
    public string Tag { get; set; }

    /// <summary>The layer, 0 to 31. Masks of rays, cameras and lights have one bit for each.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (Transform.Colliders is not { } colliders)
                return;
            foreach (var collider in colliders)
                Game.Current.Physics.Triggers.Note(collider);
        }
    }

    /// <summary>The object's number. It is unique in this process and never saved.</summary>
    public int Id { get; }
    public Transform Transform { get; }

    /// <summary>The rectangle on a canvas, for objects that stand on one.</summary>
    public Rect Rect => OwnRect ??= new Rect(this);
    public Scene? Scene { get; internal set; }
    public GameObject? Parent => Transform.Parent?.GameObject;
    public bool IsDestroyed => Doomed;

    /// <summary>True if it is active itself and with everything above it.</summary>
    public bool IsActive => InHierarchy;

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => _active;
        set => SetActive(value);
    }

    /// <summary>The names from the root down to this object, with slashes.</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    internal bool ShouldBeActive => _active && !Dead && Scene != null && (Parent?.InHierarchy ?? true);

    public void SetActive(bool value)
    {
        if (_active == value)
            return;
        _active = value;
        Activation.Refresh(this);
    }

    /// <summary>
    /// Adds children, leaving out nulls, and returns the object: <c>Ui.Image(panel)[title, isNew ? badge : null]</c>.
    /// </summary>
    public GameObject this[params ReadOnlySpan<GameObject?> children]
    {
        get
        {
            foreach (var child in children)
                if (child is not null)
                    Add(child);
            return this;
        }
    }

    /// <summary>Does the same for children that are worked out.</summary>
    public GameObject this[IEnumerable<GameObject> children]
    {
        get
        {
            Add(children);
            return this;
        }
    }

    public void Add(GameObject child) => child.Transform.SetParent(Transform, keepWorld: false);

    public void Add(IEnumerable<GameObject> children)
    {
        foreach (var child in children.ToArray())
            Add(child);
    }

    public void Add(IEnumerable<Component> components)
    {
        foreach (var component in components.ToArray())
            Add(component);
    }

    /// <summary>
    /// Lets a function add its parts: <c>new("Player") { MiningContent.Parts, CombatContent.Parts }</c>.
    /// </summary>
    public void Add(Action<GameObject> part) => part(this);

    /// <summary>On an active object the component is created and enabled inside this call.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (component.Owner is not null)
            throw new InvalidOperationException($"{component} is already on an object.");
        component.Owner = this;
        component.Kind = ComponentType.Of(component.GetType());
        Parts.Add(component);
        if (Doomed)
            component.Life |= Life.Doomed;
        Activation.Enter(component);
        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>
    /// Removes components that another template has put on the tree. Only possible before the tree comes to life.
    /// </summary>
    public GameObject Without(IReadOnlyCollection<Type> classes)
    {
        if (Scene != null)
            throw new InvalidOperationException($"{this} lives already.");
        Parts.RemoveAll(part => classes.Contains(part.GetType()));
        foreach (var child in Transform.List)
            child.GameObject.Without(classes);
        return this;
    }

    public GameObject With(Action<GameObject> change)
    {
        change(this);
        return this;
    }

    /// <summary>The first component of a class or interface on this object.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in Parts)
            if (component is T found && IsPresent(component))
                return found;
        return null;
    }

    /// <summary>Does the same as <see cref="Get"/>, but a missing component is an error.</summary>
    public T Need<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} needs a {typeof(T).Name}.");

    public List<T> GetAll<T>()
        where T : class
    {
        var found = new List<T>();
        GetAll(found);
        return found;
    }

    /// <summary>Adds to a list that the caller keeps, for calls in every frame.</summary>
    public void GetAll<T>(List<T> into)
        where T : class
    {
        foreach (var component in Parts)
            if (component is T found && IsPresent(component))
                into.Add(found);
    }

    /// <summary>
    /// The first on this object or below it, in the order of the tree: parents before their children.
    /// </summary>
    public T? GetInChildren<T>(bool inactive = false)
        where T : class
    {
        if (!inactive && !_active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.List)
            if (IsPresent(child.GameObject) && child.GameObject.GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <inheritdoc cref="GetInChildren"/>
    public List<T> GetAllInChildren<T>(bool inactive = false)
        where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, inactive);
        return found;
    }

    /// <summary>Adds to a list that the caller keeps, for calls in every frame.</summary>
    public void GetAllInChildren<T>(List<T> into, bool inactive = false)
        where T : class
    {
        if (!inactive && !_active)
            return;
        GetAll(into);
        foreach (var child in Transform.List)
            if (IsPresent(child.GameObject))
                child.GameObject.GetAllInChildren(into, inactive);
    }

    /// <summary>The nearest on this object or above it.</summary>
    public T? GetInParents<T>(bool inactive = false)
        where T : class
    {
        for (var level = this; level is not null; level = level.Parent)
            if ((inactive || level._active) && level.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <inheritdoc cref="GetInParents"/>
    public List<T> GetAllInParents<T>(bool inactive = false)
        where T : class
    {
        var found = new List<T>();
        for (var level = this; level is not null; level = level.Parent)
            if (inactive || level._active)
                level.GetAll(found);
        return found;
    }

    /// <summary>
    /// A child by its name, or a deeper one by the names on the way, with slashes. Inactive ones too.
    /// </summary>
    public GameObject? Find(string path)
    {
        GameObject? level = this;
        foreach (string name in path.Split('/'))
            level = level?.FindChild(name);
        return level;
    }

    /// <summary>
    /// Destroys the object. It counts as absent at once, with all below it; the last hooks run when the frame ends.
    /// </summary>
    public void Destroy() => Game.Current.Destruction.Order(this);

    /// <summary>Destroys the object after that many seconds of game time.</summary>
    public void Destroy(float after) => Game.Current.Destruction.Order(this, after);

    public IEnumerator<GameObject> GetEnumerator()
    {
        foreach (var child in Transform.List)
            yield return child.GameObject;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => Path;

    internal void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in Transform.List)
            child.GameObject.SetScene(scene);
    }

    private GameObject? FindChild(string name)
    {
        foreach (var child in Transform.List)
            if (child.GameObject.Name == name && IsPresent(child.GameObject))
                return child.GameObject;
        return null;
    }

    // A component that is destroyed alone is no longer found. Those that are destroyed together still find each other
    // for the last hooks.
    private bool IsPresent(Component component) => Doomed || (component.Life & Life.Doomed) == 0;

    private bool IsPresent(GameObject child) => Doomed || !child.Doomed;

    public static bool operator ==(GameObject? left, GameObject? right) => ReferenceEquals(left, right);

    public static bool operator !=(GameObject? left, GameObject? right) => !ReferenceEquals(left, right);

    [Obsolete(Component.CompareAdvice, true)]
    public static bool operator ==(GameObject? left, Null? right) => false;

    [Obsolete(Component.CompareAdvice, true)]
    public static bool operator !=(GameObject? left, Null? right) => false;

    /// <summary>What the compiler takes a bare <c>null</c> for. There are no objects of it.</summary>
    public sealed class Null
    {
        private Null() { }

        public static implicit operator GameObject(Null nothing) => throw new NotSupportedException();
    }
}
