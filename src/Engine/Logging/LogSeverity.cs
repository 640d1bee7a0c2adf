/*
 * Labels each log line; LogFile keeps System calls only in Exception traces.
 */
namespace Engine;

public enum LogSeverity
{
    Message,
    Warning,
    Error,
    Exception,
}
