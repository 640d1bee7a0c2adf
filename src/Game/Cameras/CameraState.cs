namespace Torvik.Cameras;

/// <summary>What the picture can show. Content stands a camera for each where it belongs.</summary>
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
