using Torvik.Cameras;
using Torvik.Hero.Presence;
using Torvik.Performance;
using Torvik.Places;

namespace Torvik.Content.Cameras;

/// <summary>The eye of the game: it keeps the player in the picture until something asks for another view.</summary>
[Content]
public static class GameplayCameras
{
    /// <summary>
    /// World units from the eye to the dark. Things that are shown in front of the dark hang nearer to the eye.
    /// </summary>
    private const float DarkDistance = 8;

    /// <summary>The size of the dark, which covers the widest window.</summary>
    private const float DarkSize = 19;

    private const float SmallDistance = 60;

    /// <summary>
    /// From far above, a floor shows more rocks than a weak machine can draw. The rocks beyond this distance lie in the
    /// fog.
    /// </summary>
    private const float RockDistance = 130;

    /// <summary>
    /// How far the eye sees, by quality. It looks down so steeply that only the halls of doors show anything so far
    /// away: the mountains behind them.
    /// </summary>
    private static readonly float[] ViewDistances = [100, 110, 120];

    /// <summary>Nobody looks for a lump of ore on the other side of a floor.</summary>
    public static LayerCullingConfig SmallThings =>
        Assets.Asset<LayerCullingConfig>(static far =>
        {
            far.See(WorldLayers.Ore, SmallDistance);
            far.See(WorldLayers.Collectables, SmallDistance);
            far.See(WorldLayers.Rocks, RockDistance);
        });

    /// <summary>Other views stand where they belong: a virtual camera with a <see cref="StateShot"/>.</summary>
    [Unseen]
    public static GameObject Cameras() =>
        new("Cameras")
        {
            new CameraStateManager(),
            new CameraVolume(),
            new GameObject("Gameplay camera")
            {
                new Camera(),
                new CameraRig { Blend = 1.1f },
                new MainCamera(),
                new GamePlayCamera(),
                new LayerCulling { Config = SmallThings },
                new GameObject("Dark", at: new(0, 0, DarkDistance))
                {
                    new SpriteRenderer
                    {
                        Sprite = Panels.Block,
                        Color = Palette.Ink,
                        Size = DarkSize,
                    },
                    new CameraFadeSprite(),
                },
            }.As(out var eye),
            Ears(eye),
            new GameObject("Player anchor") { new FollowPlayerGameObject() }.As(out var anchor),
            PlayerCamera("Player camera", out var view, anchor.Transform)
                .With(new PlayerCameraHolder { PlayerCamera = view }),
            Death(),
        };

    /// <summary>Keeps the player in the picture.</summary>
    /// <param name="anchor">The object that stands where the player stands.</param>
    /// <param name="across">The player's place in the picture, from 0 at its left edge to 1 at its right one.</param>
    public static GameObject PlayerCamera(
        string name,
        out VirtualCamera view,
        Transform? anchor = null,
        float across = .5f
    ) =>
        new(name)
        {
            new VirtualCamera
            {
                Follow = anchor,
                Body = new Framing
                {
                    Distance = Framing.WideDistance,
                    Behind = true,
                    Damping = new(.28f, .5f, .28f),
                    Offset = new(0, 1, 0),
                    Screen = new(across, .5f),
                },
            }.As(out view),
            new QualityRenderingDistances { Tiers = ViewDistances },
            new StateShot { State = CameraState.Player },
            new PlayerViewDistance(),
        };

    /// <summary>
    /// The camera for the player's death: lower than the usual one, and above the letters that are shown meanwhile.
    /// </summary>
    private static GameObject Death()
    {
        var eye = new GameObject("Death camera");
        eye.Add(
            new VirtualCamera
            {
                Follow = eye.Transform,
                Blend = .8f,
                // Both are to be seen in an upright window as well.
                LeastAspect = 1,
                Body = new Framing
                {
                    Pitch = 36,
                    Screen = new(.5f, .62f),
                    Damping = new(.5f),
                },
            }
        );
        eye.Add(new DeathCamera { PlayerDeadState = ScreenStates.Death });
        return eye;
    }

    /// <summary>The ears stand where the player stands, and take left and right from the picture.</summary>
    public static GameObject Ears(GameObject eye) =>
        new("Ears")
        {
            new AudioListener { Facing = eye },
            new PlayerAudioListener { DontDestroyOnLoad = false },
        };
}
