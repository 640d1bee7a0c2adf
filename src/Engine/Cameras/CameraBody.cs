namespace Engine;

/// <summary>A way for a virtual camera to move.</summary>
public abstract class CameraBody
{
    /// <summary>Sets place, direction and focus of the view; a LookAt then turns it.</summary>
    public abstract void Place(VirtualCamera camera, ref View view, in CameraMoment moment);
}
