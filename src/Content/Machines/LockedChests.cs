/*
 * Puts a locked chest and its key into a cave, as two places that the player has to reach. Locked
 * and Key build the two objects and hand out their detectors; LockedChest joins these with the
 * real chest, the sounds and the messages in one LockedChest behaviour. That behaviour and the
 * CollectableSaveContainer share one root, which carries the name.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Machines;
using Torvik.Manipulators;

namespace Torvik.Content.Machines;

/// <summary>Chests whose key lies elsewhere on the floor.</summary>
public static class LockedChests
{
    /// <summary>
    /// Shared by halo and light, so that the glow round the key has one colour.
    /// </summary>
    private static readonly Color Shine = Color.Hex(0xFFD77A);

    /// <param name="name">Unique in its cave: it is saved under that name that the chest was opened.</param>
    public static void LockedChest(this CaveBuilder cave, string name, Vector2 chest, Vector2 key)
    {
        // The chest with the prize stands in the same spot as the locked one. It starts inactive,
        // or both would be seen at once.
        var content = CampPrizes.LargeChest();
        content.Active = false;
        var locked = Locked(out var lockReach, out var bubble, out var rattle);
        var loose = Key(cave.OnGround(key), out var keyReach);
        // The order inside matters: the sounds are declared by the entries above the behaviour,
        // which uses them in its handlers. The root has no place of its own, so chest and key are
        // put on the ground separately.
        var whole = new GameObject(name)
        {
            new GameObject("Chest", at: cave.OnGround(chest), turn: new(0, 180, 0)) { content, locked },
            loose,
            GameSounds.Key.ToObject(out var taken),
            GameSounds.Refused.ToObject(out var refused, volume: .6f),
            new CollectableSaveContainer(),
            new LockedChest
            {
                Key = keyReach,
                Locked = lockReach,
                Chest = content,
                OnKeyTaken = { taken.PlaySound, static () => PassingNote.Instance?.SayAtOnce("key_taken") },
                OnRefused = { rattle.Shake, refused.PlaySound, () => bubble.Show("chest_locked") },
                OnUnlocked = { taken.PlaySound },
            },
        };
        cave.Root.Add(whole);
        // Keeps the ground round both places; the chest gets the wider circle, 2.4 against 1.6 for
        // the key.
        cave.Keep(chest.X, chest.Y, 2.4f);
        cave.Keep(key.X, key.Y, 1.6f);
    }

    private static GameObject Locked(
        out PlayerDetector reach,
        out Torvik.Dialogues.SpeechBubble bubble,
        out Shaker rattle
    )
    {
        // The measures of the children are given before this scale: the body's 1.7 becomes 2.55
        // wide. Its box is solid, while the larger sphere is a trigger that lets the detector
        // notice the player before he touches the chest.
        const float Size = 1.5f;

        var chest = new GameObject("Locked", size: new(Size))
        {
            new MeshRenderer { Model = CaveMachines.GoldenChest },
            new GameObject("Body")
            {
                new BoxCollider { Size = new(1.7f, 1.6f, 1.2f), Centre = new(0, .8f, 0) },
            },
            new ContactShade { Radius = 1.1f },
            new GameObject("Lid", at: CaveMachines.ChestLidPlace)
            {
                new MeshRenderer { Model = CaveMachines.GoldenChestLid },
            },
            new GameObject("Padlock", at: new(0, .9f, .72f))
            {
                new MeshRenderer { Model = MachineProps.Padlock },
                new Shaker { Duration = .35f }.As(out rattle),
            },
            new SphereCollider { Radius = 1.9f, IsTrigger = true },
            new PlayerDetector().As(out reach),
        };
        // Added afterwards because the bubble needs the chest's transform, which cannot be used
        // inside the chest's own initializer.
        chest.Add(Townsfolk.Bubble(chest.Transform, out bubble, height: 2.4f));
        return chest;
    }

    private static GameObject Key(Vector3 at, out PlayerDetector reach) =>
        new("Key", at: at)
        {
            new GameObject("Gold", at: new(0, 1, 0), size: new(1.5f))
            {
                // The scale of 1.5 sits on this inner object alone, so it enlarges the model but
                // not the trigger's radius or the light.
                new MeshRenderer { Model = MachineProps.Key },
                new Hovering(),
            },
            new GameObject("Shine", at: new(0, 1.6f, 0))
            {
                new Halo { Color = Shine, Radius = 1.8f },
                new PointLight { Color = Shine, Range = 7 },
            },
            new SphereCollider { Radius = 1.5f, IsTrigger = true },
            new PlayerDetector().As(out reach),
        };
}
