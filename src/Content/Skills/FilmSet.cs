using Torvik.Content.Clips;
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Skills;

namespace Torvik.Content.Skills;

/// <summary>
/// Puts a film together: the digger on the left, clerks or rocks in front of him, and things that fly at their time.
/// Places are seen from the middle of the stage, x to the right.
/// </summary>
internal sealed class FilmSet
{
    private static readonly AnimatorController Acting = new()
    {
        ["Stand"] = new(HumanClips.Idle),
        ["Cheer"] = new(HumanClips.Cheer) { { When.After(2), "Stand", .2f } },
        ["Stamp"] = new(HumanClips.Stamp) { { When.End, "Stand", .2f } },
        ["Run"] = new(HumanClips.Run),
        ["Hurt"] = new(HumanClips.Hurt) { { When.End, "Dizzy", .1f } },
        ["Dizzy"] = new(HumanClips.Dizzy),
        ["Faint"] = new(HumanClips.Die),
    };

    private readonly GameObject _root = new("Film");
    private readonly List<(float At, Action Do)> _moments = [];
    private readonly List<(GameObject What, float From, float To, Func<float, Vector3> Way)> _ways = [];

    public FilmSet()
    {
        Digger = Actor(Models.Digger.Rig, Models.Digger.Body, new(-3.6f, 0, 0), facing: 90);
        foreach (var cloth in (Model[])[Models.Digger.Helmet, Models.Digger.Waistcoat, Models.Digger.Boots])
            Digger.Add(new GameObject(cloth.Name) { new SkinnedRenderer { Model = cloth } });
        Digger.Need<SkinnedRenderer>().Tint = Color.Hex(0x2FA6A0);
    }

    public GameObject Digger { get; }

    public static Action Act(GameObject who, string what) => () => who.Need<Animator>().Play(what, fade: .1f);

    public GameObject Clerk(float x, float z)
    {
        var clerk = Actor(Nib.Body.Rig, Nib.Body.Model, new(x, 0, z), facing: -90);
        At(0, Act(clerk, "Stand"));
        return clerk;
    }

    /// <summary>Adds a rock. It is whole again whenever the film begins.</summary>
    public GameObject Rock(float x, float z, int body = 0)
    {
        var rock = new GameObject("Rock", at: new(x, 0, z), turn: new(0, x * 50, 0))
        {
            new MeshRenderer { Model = Ores.Pennystone.Rocks[body].Whole, Tint = Ores.Pennystone.Color },
        };
        _root.Add(rock);
        At(0, () => rock.Active = true);
        return rock;
    }

    public GameObject Thing(params ReadOnlySpan<Component> parts)
    {
        var thing = new GameObject("Thing", active: false);
        foreach (var part in parts)
            thing.Add(part);
        _root.Add(thing);
        At(0, () => thing.Active = false);
        return thing;
    }

    public Action Burst(ParticleSystem particles, Func<Vector3> place)
    {
        var burst = new GameObject("Burst") { particles };
        _root.Add(burst);
        return () =>
        {
            burst.Transform.LocalPosition = place();
            particles.Play();
        };
    }

    public void At(float second, Action happens) => _moments.Add((second, happens));

    /// <summary>Leads a thing along a way. It is seen from one second to the other.</summary>
    /// <param name="way">The thing's place by the part of its time, from 0 to 1.</param>
    public void Lead(GameObject what, float from, float to, Func<float, Vector3> way) =>
        _ways.Add((what, from, to, way));

    public GameObject Build(float length)
    {
        _root.Add(
            new SkillFilm
            {
                Length = length,
                Moments = [.. _moments.OrderBy(static moment => moment.At)],
                Move = Move,
            }
        );
        return _root;
    }

    private void Move(float time)
    {
        foreach (var (what, from, to, way) in _ways)
        {
            if (time < from || time >= to)
                continue;
            what.Active = true;
            what.Transform.LocalPosition = way((time - from) / (to - from));
        }
    }

    private GameObject Actor(Rig rig, Model model, Vector3 at, float facing)
    {
        var actor = new GameObject(model.Name, at: at, turn: new(0, facing, 0))
        {
            new Animator { Rig = rig, Controller = Acting },
            new SkinnedRenderer { Model = model },
            new ContactShade { Radius = .8f },
        };
        _root.Add(actor);
        return actor;
    }
}
