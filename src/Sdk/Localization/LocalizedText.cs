namespace Orlith.Localization;

/// <summary>
/// A text that can be kept and shown without regard to the player's language: <c>Title = "tea_title"</c>. The values
/// for its {0}, {1} and so on may be translated as well.
/// </summary>
public sealed class LocalizedText(LocalizedEntry entry, params LocalizedEntry[] parameters)
{
    private LocalizedEntry _entry = entry;
    private LocalizedEntry[] _parameters = parameters;
    private readonly Semaphore _batchEditing = new();
    private bool _isDirty;

    /// <summary>Raised at once with each change, also while changes are collected.</summary>
    public event Action? BecameDirty;

    /// <summary>Raised after the text was given other content, not when the language changes.</summary>
    public event Action? ValueUpdated;

    /// <summary>The text in the present language.</summary>
    public string Value => GameTexts.Format(_entry.GetTranslatedString(), [.. Parameters]);

    /// <summary>The values for {0}, {1} and so on, in the present language.</summary>
    public string[] Parameters => Array.ConvertAll(_parameters, static parameter => parameter.GetTranslatedString());

    public static implicit operator LocalizedText(string key) => new(key);

    public void SetLocalizedStringKey(string key) => Set(key, _parameters);

    public void SetRawString(string text) => Set(LocalizedEntry.Raw(text), _parameters);

    public void SetParameters(params LocalizedEntry[] parameters) => Set(_entry, parameters);

    /// <summary>Sets one of these values. Those before it that were never set are empty.</summary>
    public void SetParameterValue(int index, LocalizedEntry value)
    {
        if (index < 0)
        {
            Exceptions.Throw(new ArgumentException("Index has to be greater than 0"));
            return;
        }

        var parameters = _parameters.ToList();
        while (parameters.Count <= index)
            parameters.Add(LocalizedEntry.Raw(""));
        parameters[index] = value;
        SetParameters([.. parameters]);
    }

    /// <summary>From now on changes are not reported one by one, but together at the end.</summary>
    public void BeginBatchEdit() => _batchEditing.Raise();

    public void EndBatchEdit()
    {
        _batchEditing.Release();
        TellChanges();
    }

    /// <summary>Has the text shown anew.</summary>
    public void MarkDirty()
    {
        _isDirty = true;
        BecameDirty?.Invoke();
        TellChanges();
    }

    public override string ToString() => Value;

    private void Set(LocalizedEntry entry, LocalizedEntry[] parameters)
    {
        _entry = entry;
        _parameters = parameters;
        MarkDirty();
    }

    private void TellChanges()
    {
        if (!_isDirty || _batchEditing.IsLocked)
            return;
        _isDirty = false;
        ValueUpdated?.Invoke();
    }
}
