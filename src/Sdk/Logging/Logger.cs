using System.Collections.Immutable;
using System.Diagnostics;

namespace Orlith;

/// <summary>Sends each line to every output whose filter lets it pass. Lines may come from any thread.</summary>
public sealed class Logger
{
    private readonly ILoggerOutputConfig _builtIn = new BuiltInOutputConfig();
    private ImmutableArray<Entry> _entries;
    private LoggerConfiguratorConfigNode? _settings;

    public Logger() => _entries = [new Entry(_builtIn, new EngineOutput())];

    private sealed record Entry(ILoggerOutputConfig Config, ILoggerOutput Output)
    {
        /// <summary>The categories, each once, the deepest first.</summary>
        public CategoryConfig[] Categories { get; } =
        [.. Config.Categories.OrderByDescending(rule => rule.Depth).DistinctBy(rule => rule.Category)];
    }

    /// <summary>
    /// True to find out which code a line comes from, for the categories. This costs a walk of the call stack.
    /// </summary>
    public bool AutogenerateCategories { get; set; }

    /// <summary>Uses the configured filter, and again after each patch that changes it.</summary>
    public void Follow(LoggerConfiguratorConfigNode settings)
    {
        if (_settings != null)
        {
            _settings.UpdatedExternally -= ApplySettings;
            RemoveConfig(_settings);
        }
        _settings = settings;
        _settings.UpdatedExternally += ApplySettings;
        ApplySettings();
    }

    public void AddConfig(ILoggerOutputConfig config)
    {
        if (_entries.Any(entry => ReferenceEquals(entry.Config, config)))
        {
            Log(new("You are trying to load already loaded config."), 0, Severity.Warning);
            return;
        }
        if (OutputOf(config) is not { } output)
            return;

        var entry = new Entry(config, output);
        _entries = [.. WithoutBuiltIn(config.DisableBuiltInOutput), entry];
        WarnOfDuplicates(entry);
    }

    public void RemoveConfig(ILoggerOutputConfig config)
    {
        _entries = _entries.RemoveAll(entry => ReferenceEquals(entry.Config, config));
        var isSilenced = _entries.Any(entry => entry.Config.DisableBuiltInOutput);
        if (!isSilenced && _entries.All(entry => entry.Config != _builtIn))
            _entries = _entries.Add(new Entry(_builtIn, new EngineOutput()));
    }

    /// <summary>Whether any output would write a line of the calling code.</summary>
    public bool CanDisplayLog(Severity severity, uint priority = 0)
    {
        string[]? categories = null;
        return _entries.Any(entry => Accepts(entry, severity, priority, ref categories));
    }

    /// <summary>Whether the filter of one output would let a line of the calling code pass.</summary>
    /// <returns>Also true for an output that isn't there: it has no filter.</returns>
    public bool CanDisplayLog(ILoggerOutputConfig config, Severity severity, uint priority = 0)
    {
        string[]? categories = null;
        return _entries.All(entry =>
            !ReferenceEquals(entry.Config, config) || Accepts(entry, severity, priority, ref categories)
        );
    }

    /// <summary>
    /// Logs a line whose severity is only known while the game runs. Others go through <see cref="Orlith.Log"/>.
    /// </summary>
    /// <param name="message">
    /// The text, or a function that puts it together. That is called only if an output writes the line.
    /// </param>
    public void Log(object? message, uint priority, Severity severity, object? context = null) =>
        Log(new MessageArgs(message), priority, severity, context);

    internal void Log(MessageArgs message, uint priority, Severity severity, object? context = null)
    {
        string[]? categories = null;
        foreach (var entry in _entries)
        {
            if (Accepts(entry, severity, priority, ref categories))
                entry.Output.Log(message.GetMessage(), priority, severity, context);
        }
    }

    private void ApplySettings()
    {
        RemoveConfig(_settings!);
        AutogenerateCategories = _settings!.ReleaseBuildFilterSettings.AutogenerateCategories;
        AddConfig(_settings);
    }

    private bool Accepts(Entry entry, Severity severity, uint priority, ref string[]? categories)
    {
        if ((severity & entry.Config.TypeFilter) == 0)
            return false;
        if (entry.Categories.Length == 0 || !AutogenerateCategories)
            return true;

        var caller = categories ??= CallerCategories();
        var rule = Array.Find(entry.Categories, rule => caller.Contains(rule.Category));
        return rule == null || (severity & rule.LogTypeFilter) != 0 && priority >= rule.MinimumPriority;
    }

    /// <summary>Every namespace level, the type and the method that logged, from outer to inner.</summary>
    private static string[] CallerCategories()
    {
        foreach (var frame in new StackTrace().GetFrames())
        {
            if (frame.GetMethod() is not { DeclaringType: { FullName: not null } type } method)
                continue;
            if (type == typeof(Logger) || type == typeof(Log) || type.DeclaringType == typeof(Logger))
                continue;
            return CategoriesOf(type, method.Name);
        }
        return [];
    }

    private static string[] CategoriesOf(Type type, string method)
    {
        // Tasks, routines and lambdas run in classes of the compiler, which are named after the method: "<Dig>d__1".
        while (type.Name.StartsWith('<') && type.DeclaringType is { } owner)
        {
            var written = type.Name[1..].Split('>')[0];
            method = written.Length > 0 ? written : method.TrimStart('<').Split('>')[0];
            type = owner;
        }
        var typeName = type.Name.Split('`')[0];
        if (type.Namespace == null)
            return [typeName];

        var parts = $"{type.Namespace}.{typeName}.{method}".Split('.');
        return [.. Enumerable.Range(1, parts.Length).Select(count => string.Join('.', parts.Take(count)))];
    }

    private ILoggerOutput? OutputOf(ILoggerOutputConfig config)
    {
        if (_entries.FirstOrDefault(entry => entry.Output.GetType() == config.OutputProviderType) is { } known)
            return known.Output;
        // A remote change may name any class, so this is checked.
        if (
            config.OutputProviderType is { IsAbstract: false } type
            && type.IsAssignableTo(typeof(ILoggerOutput))
            && Activator.CreateInstance(type) is ILoggerOutput output
        )
            return output;

        Log(new("The logger's configured output does not exist; it keeps its own."), 0, Severity.Error);
        return null;
    }

    private ImmutableArray<Entry> WithoutBuiltIn(bool without) =>
        without ? _entries.RemoveAll(entry => entry.Config == _builtIn) : _entries;

    private void WarnOfDuplicates(Entry entry)
    {
        if (entry.Categories.Length == entry.Config.Categories.Count)
            return;

        var names = entry.Config.Categories.CountBy(rule => rule.Category).Where(pair => pair.Value > 1);
        Log(
            new(
                $"Output config '{entry.Config.GetType().FullName}' contains duplicate categories:\n{string.Join('\n', names.Select(pair => pair.Key))}\nFirst found category will be used and duplicates will be removed. Remove duplicates from config to get rid of this warning."
            ),
            0,
            Severity.Warning
        );
    }
}
