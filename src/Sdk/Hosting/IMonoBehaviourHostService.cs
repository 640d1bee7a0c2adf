namespace Orlith;

/// <summary>Lets services take part in the frame loop: events, routines and delayed calls.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/monoBehaviourHostServiceType", "Orlith.MonoBehaviourHostService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IMonoBehaviourHostService : ICoreService
{
    event Action Update;
    event Action LateUpdate;

    /// <summary>Raised when the frame loop is about to end for the services.</summary>
    event Action Disable;
    event Action<bool> ApplicationPause;
    event Action<bool> ApplicationFocus;
    event Action ApplicationQuit;

    /// <summary>Makes a call after some seconds of game time.</summary>
    void InvokeAfter(Action callback, float seconds);

    void InvokeAfterRealtime(Action callback, float seconds);

    void CancelInvokeAfter(Action callback);

    /// <param name="onCompleted">Called when the routine has run to its end; never when it is stopped.</param>
    /// <returns>Null while the service does not run.</returns>
    Routine? StartCoroutine(IEnumerator<Wait> routine, Action? onCompleted = null);

    void StopCoroutine(Routine? routine);
}
