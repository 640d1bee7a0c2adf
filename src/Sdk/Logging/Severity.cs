/*
 * Flags that combine bitwise: Warning | Error is 6, and All is 1 + 2 + 4 = 7.
 */
namespace Orlith;

[Flags]
public enum Severity
{
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 4,
    All = 7,
}
