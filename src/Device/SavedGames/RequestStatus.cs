namespace Device;

/// <summary>How the platform answers a request for saved games.</summary>
public enum RequestStatus
{
    Success,
    TimeoutError,
    InternalError,
    AuthenticationError,
    BadInputError,
}
