namespace Oskel;

public static class OskelConstants
{
    /// <summary>
    /// The order in which components are created: a source finds the manager, and an add-on finds its source.
    /// </summary>
    public static class ExecutionOrder
    {
        public const int Manager = -20;
        public const int AudioSourceController = -19;
        public const int Sound = -15;
        public const int Component = -10;
    }
}
