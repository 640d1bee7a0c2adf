using System.Globalization;

namespace Orlith;

/// <summary>A line that is put together only when an output writes it.</summary>
internal readonly struct MessageArgs(object? message, object?[]? arguments = null)
{
    public string GetMessage()
    {
        if (arguments is { Length: > 0 })
            return string.Format(CultureInfo.InvariantCulture, (string)message!, arguments);
        return (message is Func<string> build ? build() : message?.ToString()) ?? "null";
    }
}
