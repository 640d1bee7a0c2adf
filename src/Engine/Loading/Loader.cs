namespace Engine;

/// <summary>
/// Loads templates, assets and scenes by key, a piece a frame, so that the picture keeps moving. What is missing or
/// broken is reported with its key, and a stand-in takes its place.
/// </summary>
public sealed class Loader
{
    private readonly List<PendingLoad> _pending = [];

    /// <summary>Milliseconds of work a frame. One step is always done, however long it takes.</summary>
    public double Budget { get; set; } = 6;

    /// <summary>Simulated trouble by key.</summary>
    public Dictionary<string, LoadTrouble> Troubles { get; } = [];

    /// <summary>The simulated trouble of all other keys.</summary>
    public LoadTrouble? TroubleOfAll { get; set; }

    public bool IsLoading => _pending.Count > 0;

    /// <summary>Builds the template once, so that what is broken shows now and the first spawn is fast.</summary>
    public LoadHandle<Template> LoadTemplate(string key) =>
        Start(new LoadHandle<Template>(key, static handle => LoadTemplate(handle)));

    /// <summary>Builds the tree of a template. It sleeps until it is put into the world.</summary>
    public LoadHandle<GameObject> Build(Template template) =>
        Start(new LoadHandle<GameObject>(template.Key(), handle => Build(handle, template)));

    /// <summary>After a failure the result is an empty asset, if its type allows one.</summary>
    public LoadHandle<T> LoadAsset<T>(string key)
        where T : ConfigAsset => Start(new LoadHandle<T>(key, LoadAsset));

    /// <summary>
    /// Makes a live object of a template in a later frame. The object is destroyed when the handle is released, or when
    /// its parent ends before that.
    /// </summary>
    public LoadHandle<GameObject> Spawn(
        Template template,
        GameObject? parent = null,
        Vector3? at = null,
        Quaternion? turn = null
    ) => Spawn(template.Key(), () => template, parent, at, turn);

    /// <inheritdoc cref="Spawn(Template,GameObject,Vector3?,Quaternion?)"/>
    public LoadHandle<GameObject> Spawn(
        string key,
        GameObject? parent = null,
        Vector3? at = null,
        Quaternion? turn = null
    ) => Spawn(key, () => Registry.Template(key), parent, at, turn);

    /// <summary>Does this frame's share of the work, in the order in which it was requested.</summary>
    internal void Update(Clock clock)
    {
        var share = new FrameShare(Budget);
        int count = _pending.Count;
        for (int i = 0; i < count; i++)
        {
            if (i > 0 && share.IsOver)
                break;
            Advance(_pending[i], clock, share);
        }
        _pending.RemoveAll(static pending => pending.Load.IsDone);
    }

    internal TLoad Start<TLoad>(TLoad load)
        where TLoad : ILoad
    {
        var clock = Game.Current.Clock;
        var trouble = Troubles.GetValueOrDefault(load.Key) ?? TroubleOfAll;
        load.Trouble = trouble?.Failure;
        _pending.Add(new PendingLoad(load, clock.Frame, clock.RealNow + (trouble?.Delay ?? 0)));
        return load;
    }

    private LoadHandle<GameObject> Spawn(
        string key,
        Func<Template> find,
        GameObject? parent,
        Vector3? at,
        Quaternion? turn
    )
    {
        return Start(new LoadHandle<GameObject>(key, Steps, static instance => instance.Destroy()));

        IEnumerator<LoadStep> Steps(LoadHandle<GameObject> handle)
        {
            if (parent is not null && !parent.Exists())
            {
                handle.Release();
                yield break;
            }
            Exception? failure = null;
            try
            {
                handle.MeetTrouble();
                handle.Result = find().Spawn(parent, at, turn);
            }
            catch (Exception error)
            {
                failure = error;
                handle.Result = Templates.Place(StandIn.For(key), parent, at, turn);
            }
            if (failure != null)
                throw failure;
        }
    }

    private static IEnumerator<LoadStep> LoadTemplate(LoadHandle<Template> handle)
    {
        handle.Result = StandIn.Template;
        handle.MeetTrouble();
        var template = Registry.Template(handle.Key);
        yield return new LoadStep(0.1f);
        _ = template();
        handle.Result = template;
    }

    private static IEnumerator<LoadStep> Build(LoadHandle<GameObject> handle, Template template)
    {
        handle.MeetTrouble();
        handle.Result = template();
        yield break;
    }

    private static IEnumerator<LoadStep> LoadAsset<T>(LoadHandle<T> handle)
        where T : ConfigAsset
    {
        handle.Result = StandIn.Asset<T>(handle.Key);
        handle.MeetTrouble();
        var asset = Registry.Asset(handle.Key) ?? throw new KeyNotFoundException($"No asset '{handle.Key}'.");
        handle.Result = (T)asset;
        yield break;
    }

    private void Advance(PendingLoad pending, Clock clock, FrameShare share)
    {
        if (clock.Frame <= pending.SinceFrame || clock.RealNow < pending.NotBefore - 1e-6)
            return;
        while (!pending.Load.IsDone && !pending.Load.Advance().IsWaiting)
            if (share.IsOver)
                return;
    }

    private readonly record struct PendingLoad(ILoad Load, int SinceFrame, double NotBefore);
}
