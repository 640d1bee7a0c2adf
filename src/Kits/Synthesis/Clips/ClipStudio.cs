namespace Kits;

/// <summary>
/// Computes clips in the background. Those that a caller waits for come first. Finished clips are kept on disk for the
/// next start, and in memory as long as they are used.
/// </summary>
public sealed class ClipStudio
{
    private const int Workers = 3;
    private const int CollectionsUntilReturn = 9;
    private const int SecondsBetweenCollections = 1;

    private sealed class Job(ClipRecipe recipe)
    {
        public readonly ClipRecipe Recipe = recipe;
        public readonly TaskCompletionSource<AudioClip> Result = new(
            TaskCreationOptions.RunContinuationsAsynchronously
        );
        public bool IsWanted;
        public bool IsStarted;
        public bool IsPreparation;

        /// <summary>Cancels the job when a caller waits for another clip. The job begins anew later.</summary>
        public CancellationTokenSource Stop = new();
    }

    private readonly Lock _lock = new();
    private readonly Dictionary<ClipRecipe, WeakReference<AudioClip>> _done = [];
    private readonly Dictionary<ClipRecipe, Job> _open = [];
    private readonly List<Job> _wanted = [];
    private readonly Queue<Job> _prepared = new();
    private int _workers;
    private bool _isPreparing;
    private bool _hasMadeMusic;

    /// <summary>
    /// The loop that is being computed. It needs a hundred megabytes meanwhile, so other loops wait for it.
    /// </summary>
    private Job? _loop;

    /// <summary>Clips never change, so all games of a process share them.</summary>
    public static ClipStudio Shared { get; } = new();

    /// <summary>The clips that are kept between starts; null to keep none.</summary>
    public ClipCache? Cache { get; set; }

    /// <summary>
    /// Whether nobody hears the game. Then nothing is computed, and every clip is a moment of silence.
    /// </summary>
    public bool IsMute { get; set; }

    /// <summary>Loads a clip. The task is complete at once if the clip is in memory.</summary>
    public Task<AudioClip> LoadAsync(ClipRecipe recipe)
    {
        if (IsMute)
            return Task.FromResult(
                new AudioClip(recipe.Name, new short[Sampling.Hz / 10], channels: 1, Sampling.Hz, recipe.IsSeamless)
            );

        lock (_lock)
        {
            if (_done.TryGetValue(recipe, out var done) && done.TryGetTarget(out var clip))
                return Task.FromResult(clip);

            var job = Open(recipe);
            if (!job.IsWanted && !job.IsStarted)
                _wanted.Add(job);
            job.IsWanted = true;
            if (_loop is { IsWanted: false } && IsLong(recipe))
                _loop.Stop.Cancel();
            StartWorker();
            return job.Result.Task;
        }
    }

    /// <summary>
    /// Computes clips that will be needed, one at a time, while no caller waits for others. They are only kept on disk.
    /// </summary>
    public void Prepare(params IEnumerable<ClipRecipe> recipes)
    {
        if (IsMute)
            return;

        lock (_lock)
        {
            foreach (var recipe in recipes)
                if (!_open.ContainsKey(recipe) && Cache?.Contains(recipe) == false)
                    _prepared.Enqueue(Open(recipe));
            StartWorker();
        }
    }

    private Job Open(ClipRecipe recipe)
    {
        if (!_open.TryGetValue(recipe, out var job))
            _open.Add(recipe, job = new Job(recipe));
        return job;
    }

    private void StartWorker()
    {
        if (_workers == Workers || (_wanted.Count == 0 && _prepared.Count == 0))
            return;

        _workers++;
        _ = Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning);
    }

    private void Work()
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        while (TakeJob() is { } job)
            Do(job);
        if (Interlocked.Exchange(ref _hasMadeMusic, false))
            GiveBackMemory();
    }

    /// <summary>
    /// Gives memory back to the system. The runtime does that only with memory that has been free for some collections,
    /// and those may not come for long. The collections here hardly interrupt the game.
    /// </summary>
    private static void GiveBackMemory()
    {
        for (int i = 0; i < CollectionsUntilReturn; i++)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            Thread.Sleep(SecondsBetweenCollections * 1000);
        }
    }

    private Job? TakeJob()
    {
        lock (_lock)
        {
            if (FindJob() is { } job)
            {
                job.IsStarted = true;
                if (IsLong(job.Recipe))
                    _loop = job;
                return job;
            }
            _workers--;
            return null;
        }
    }

    private Job? FindJob()
    {
        _wanted.RemoveAll(static job => job.IsStarted);
        if (_wanted.Find(CanStart) is { } wanted)
        {
            _wanted.Remove(wanted);
            return wanted;
        }
        // Only one worker prepares clips, so that the others stay free for clips that a caller waits for.
        while (!_isPreparing && _loop is null && _prepared.TryDequeue(out var prepared))
            if (!prepared.IsStarted)
            {
                _isPreparing = prepared.IsPreparation = true;
                return prepared;
            }
        return null;
    }

    private bool CanStart(Job job) => _loop is null || !IsLong(job.Recipe);

    private bool IsLong(ClipRecipe recipe) => recipe.IsSeamless && Cache?.Contains(recipe) != true;

    private void Do(Job job)
    {
        try
        {
            var clip = Cache?.Read(job.Recipe) ?? Render(job);
            Finish(job, clip);
            job.Result.SetResult(clip);
        }
        catch (OperationCanceledException) when (job.Stop.IsCancellationRequested)
        {
            Postpone(job);
        }
        catch (Exception error)
        {
            Finish(job, null);
            job.Result.SetException(error);
        }
    }

    private AudioClip Render(Job job)
    {
        var clip = job.Recipe.Render(job.Stop.Token);
        Cache?.Write(job.Recipe, clip);
        if (!clip.IsLong)
            return clip;
        _hasMadeMusic = true;
        // From now on the clip is read from the disk, if it could be written there.
        clip = Cache?.Read(job.Recipe) ?? clip;
        // Music needs a hundred megabytes while it is made. This frees them for the next piece.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        return clip;
    }

    private void Postpone(Job job)
    {
        lock (_lock)
        {
            Leave(job);
            job.IsStarted = job.IsPreparation = false;
            job.Stop = new CancellationTokenSource();
            // A caller may have asked for the clip in the meantime.
            if (job.IsWanted)
                _wanted.Add(job);
            else
                _prepared.Enqueue(job);
        }
    }

    private void Leave(Job job)
    {
        if (job.IsPreparation)
            _isPreparing = false;
        if (_loop == job)
            _loop = null;
    }

    private void Finish(Job job, AudioClip? clip)
    {
        lock (_lock)
        {
            _open.Remove(job.Recipe);
            Leave(job);
            if (clip != null)
                _done[job.Recipe] = new WeakReference<AudioClip>(clip);
        }
    }
}
