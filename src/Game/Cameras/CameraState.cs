namespace Torvik.Cameras;

/// <summary>
/// The things that the camera can show. For each of them, there is a virtual camera in the place where it belongs.
/// </summary>
public enum CameraState
{
    Player,
    Shop,
    Blacksmith,
    MinionHouse,
    Warehouse,
    Queue,
    Bridge,
    LuckyWheel,
    Minimap,
    LuckyWheelSpinning,
    HorizontalMinimap,
    FirstTimeShopShow,
    FirstTimeBlacksmithShow,
    RewardChest,
    SkillBuilding,
}
