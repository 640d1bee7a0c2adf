using System.Collections;

namespace Engine;

public sealed class GameObject : IEnumerable<GameObject>
{
    internal readonly List<Component> Parts = new(4);
    bool _active;
    internal bool InHierarchy;
    internal bool Doomed,
        Dead;
    internal int Lives;
    static int _ids;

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
        Layer = layer;
        Tag = tag;
        _active = active;
        Id = Interlocked.Increment(ref _ids);
        Transform = new Transform(
            this,
            at,
            turn == default ? Quaternion.Identity : Angles.ToRotation(turn),
            size ?? Vector3.One
        );
    }

    public string Name,
        Tag;
    public int Layer;
    public int Id { get; }
    public Transform Transform { get; }
    public Scene? Scene { get; internal set; }
    public GameObject? Parent => Transform.Parent?.GameObject;
    public bool IsDestroyed => Doomed;
    public bool IsActive => InHierarchy;
    public bool Active
    {
        get => _active;
        set => SetActive(value);
    }

    // ---- building
    public void Add(GameObject child) => child.Transform.SetParent(Transform, keepWorld: false);

    public void Add(IEnumerable<GameObject> children)
    {
        foreach (var c in children.ToArray())
            Add(c);
    }

    public void Add(Action<GameObject> part) => part(this);

    public T Add<T>(T component)
        where T : Component
    {
        if (component.Owner != null)
            throw new InvalidOperationException($"{component} is already on an object.");
        component.Owner = this;
        component.Kind = ComponentType.Of(component.GetType());
        Parts.Add(component);
        if (InHierarchy)
        {
            Create(component);
            Refresh(component);
        }
        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public GameObject With(Action<GameObject> change)
    {
        change(this);
        return this;
    }

    // ---- lookup
    public T? Get<T>()
        where T : class
    {
        foreach (var c in Parts)
            if (c is T t && (c.Life & Life.Dead) == 0)
                return t;
        return null;
    }

    public T Need<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} needs a {typeof(T).Name}.");

    public List<T> GetAll<T>()
        where T : class
    {
        var l = new List<T>();
        foreach (var c in Parts)
            if (c is T t)
                l.Add(t);
        return l;
    }

    public T? GetInChildren<T>(bool inactive = false)
        where T : class
    {
        if (!inactive && !_active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.List)
            if (child.GameObject.GetInChildren<T>(inactive) is { } t)
                return t;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool inactive = false)
        where T : class
    {
        var l = new List<T>();
        Collect(l, inactive);
        return l;
    }

    void Collect<T>(List<T> l, bool inactive)
        where T : class
    {
        if (!inactive && !_active)
            return;
        foreach (var c in Parts)
            if (c is T t)
                l.Add(t);
        foreach (var child in Transform.List)
            child.GameObject.Collect(l, inactive);
    }

    public T? GetInParents<T>(bool inactive = false)
        where T : class
    {
        for (var g = this; g != null; g = g.Parent)
            if ((inactive || g._active) && g.Get<T>() is { } t)
                return t;
        return null;
    }

    public GameObject? Find(string path)
    {
        var g = this;
        foreach (var n in path.Split('/'))
        {
            g = g.FirstOrDefault(c => c.Name == n);
            if (g == null)
                return null;
        }
        return g;
    }

    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    public IEnumerator<GameObject> GetEnumerator()
    {
        foreach (var t in Transform.List)
            yield return t.GameObject;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // ---- activation: flags first for the whole tree, then the hooks; every hook call checks the flags again, so hooks may re-enter
    public void SetActive(bool value)
    {
        if (_active == value)
            return;
        _active = value;
        Update();
    }

    bool Wanted => _active && !Dead && Scene != null && (Parent?.InHierarchy ?? true);

    internal void Update()
    {
        if (Wanted != InHierarchy)
            Switch(!InHierarchy, [this]);
    }

    internal static void Enter(GameObject[] roots) => Switch(true, roots);

    static void Switch(bool on, ReadOnlySpan<GameObject> roots)
    {
        var batch = Game.Current.Rent();
        bool order = false;
        foreach (var g in roots)
            if (g.Wanted == on && g.InHierarchy != on)
                g.Mark(on, batch, ref order);
        if (order)
            Sort(batch);
        if (on)
            foreach (var c in batch.AsSpan())
                c.Owner!.Create(c);
        foreach (var c in batch.AsSpan())
            c.Owner!.Refresh(c);
        if (!on)
            foreach (var c in batch.AsSpan())
                if (!c.Owner!.InHierarchy)
                    c.StopRoutines();
        Game.Current.Return(batch);
    }

    void Mark(bool on, Batch batch, ref bool order)
    {
        InHierarchy = on;
        if (on)
            Lives++;
        foreach (var c in Parts)
        {
            batch.Add(c);
            order |= c.Kind.Order != 0;
        }
        foreach (var t in Transform.List)
            if (t.GameObject._active && t.GameObject.InHierarchy != on)
                t.GameObject.Mark(on, batch, ref order);
    }

    static void Sort(Batch b)
    {
        var s = b.AsSpan().ToArray().OrderBy(c => c.Kind.Order).ToArray();
        s.CopyTo(b.AsSpan());
    }

    void Create(Component c)
    {
        if ((c.Life & (Life.Created | Life.Dead)) != 0 || !InHierarchy)
            return;
        c.Life |= Life.Created;
        if ((c.Kind.Hooks & Hooks.Create) != 0)
            Game.Current.Guard(c, Component.Create);
    }

    /// <summary>Brings the component's real state to the wanted one; safe to call at any time.</summary>
    internal void Refresh(Component c)
    {
        if ((c.Life & Life.Created) == 0)
            return;
        bool want = c.Enabled && InHierarchy && (c.Life & Life.Dead) == 0,
            now = (c.Life & Life.Enabled) != 0;
        if (want == now)
            return;
        var game = Game.Current;
        if (want)
        {
            c.Life |= Life.Enabled;
            game.Schedule(c);
            if ((c.Kind.Hooks & Hooks.Enable) != 0)
                game.Guard(c, Component.Enable);
        }
        else
        {
            c.Life &= ~Life.Enabled;
            game.Unschedule(c);
            if ((c.Kind.Hooks & Hooks.Disable) != 0)
                game.Guard(c, Component.Disable);
        }
    }

    public void Destroy() => Game.Current.Destroy(this);

    public void Destroy(float after) =>
        Game.Current.Routines.Later(
            after,
            () =>
            {
                if (this.Exists())
                    Destroy();
            }
        );

    internal void Doom()
    {
        Doomed = true;
        foreach (var c in Parts)
            c.Life |= Life.Doomed;
        foreach (var t in Transform.List)
            t.GameObject.Doom();
    }

    internal void Kill()
    {
        Dead = true;
        Update(); // disable hooks of the whole tree
        KillParts();
        Transform.Parent?.List.Remove(Transform);
        Scene?.RootList.Remove(this);
    }

    void KillParts()
    {
        Dead = Doomed = true;
        foreach (var c in Parts.ToArray())
            KillPart(c);
        foreach (var t in Transform.List.ToArray())
            t.GameObject.KillParts();
    }

    internal void KillPart(Component c)
    {
        c.Kill();
        Refresh(c);
        c.StopRoutines();
        if ((c.Life & Life.Created) != 0 && (c.Kind.Hooks & Hooks.Destroy) != 0)
            Game.Current.Guard(c, Component.Die);
    }

    internal void SetScene(Scene? s)
    {
        Scene = s;
        foreach (var t in Transform.List)
            t.GameObject.SetScene(s);
    }

    public override string ToString() => Path;
}

/// <summary>A list of components that is kept and used again, so that activation makes no garbage.</summary>
internal sealed class Batch
{
    Component[] _items = new Component[64];
    int _count;

    public void Add(Component c)
    {
        if (_count == _items.Length)
            Array.Resize(ref _items, _count * 2);
        _items[_count++] = c;
    }

    public Span<Component> AsSpan() => _items.AsSpan(0, _count);

    public void Clear()
    {
        Array.Clear(_items, 0, _count);
        _count = 0;
    }
}
