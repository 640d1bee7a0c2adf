/*
 * Assembles a scene in which one player walks through a match's place and meets its staff as
 * enemies. Meeting makes one zone with its spawner, and the caller passes the finished zones to
 * Root, which hangs them beside the place and ties each to the signs and gates near it. Small
 * components do the rest while the scene runs: they show the overview, put spawned enemies on a
 * side, and load the scene again once a building has fallen.
 */
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Lets somebody walk alone through the place of a match: whoever will be met there waits there, as in a camp.</summary>
static class Rehearsal
{
    private const int RestSeconds = 30;

    /// <summary>
    /// The order of the meetings counts: the first is called as number 1 on the signs. The place
    /// must hold a camera with the overview's name, since FirstLook uses it without a check for
    /// null.
    /// </summary>
    public static GameObject Root(string key, GameObject place, params GameObject[] meetings)
    {
        var root = new GameObject("Rehearsal")
        {
            new GlobalSaveContainerContext { DataKey = key },
            new CombatZonesRoot { IsSaving = false, Cooldown = RestSeconds },
            place,
        };
        // Each building gets its own watcher, so the fall of any one of them ends the rehearsal,
        // whichever side it belongs to.
        foreach (var building in place.GetAllInChildren<NexusBuilding>())
            building.GameObject.Add(new Defended { Building = building });
        root.Add(meetings);
        root.Add(new FirstLook { Overview = place.GetAllInChildren<VirtualCamera>().Find(IsOverview)! });
        // Distances are measured in here, so the place and the meetings must already stand where
        // they will stay.
        for (var i = 0; i < meetings.Length; i++)
            Announce(place, meetings[i], i + 1);
        return root;
    }

    private static bool IsOverview(VirtualCamera camera) => camera.GameObject.Name == MatchViews.OverviewName;

    /// <summary>Lets the board that hangs there call those who come, or the gate open for whoever has knocked.</summary>
    private static void Announce(GameObject place, GameObject meeting, int number)
    {
        const float ToBoard = 6;
        const float ToGate = 12;
        const float Seconds = 4;

        var zone = meeting.Need<CombatZone>();
        // Nearness is judged once, now; only the call waits until the zone becomes active. A sign
        // within reach of two meetings is called by both, each with its own number.
        foreach (var sign in place.GetAllInChildren<QueueSign>())
            if (IsNear(sign, ToBoard))
                zone.OnActive.Add(() => sign.Call(number, Seconds));
        foreach (var doors in place.GetAllInChildren<BurstingDoors>())
            if (IsNear(doors, ToGate))
                zone.OnActive.Add(doors.Open);

        // The limit itself is out of reach: a sign exactly 6 away stays silent.
        bool IsNear(Component thing, float reach) =>
            Vectors.FlatDistance(thing.Transform.Position, meeting.Transform.Position) < reach;
    }

    /// <param name="team">Whose colour those have who take one.</param>
    public static GameObject Meeting(string name, Vector2 place, float radius, int team, params SpawnSet[] staff)
    {
        const float Height = 8;
        const int Places = 5;

        // Made before the object, because the zone's object holds it and Recruits must listen to
        // the same one.
        var spawner = new EnemySpawner { SpawnSettings = staff, SpawnEffectPool = MatchArrivals.BurstPool };
        var meeting = new GameObject(name, at: new(place.X, 0, place.Y))
        {
            new BoxCollider
            {
                // With a height of 8 the centre lies at 3, so the box reaches from 1 below the
                // ground to 7 above it. It is a square, so its corners lie further out than the
                // radius.
                Centre = new(0, Height / 2 - 1, 0),
                Size = new(radius * 2, Height, radius * 2),
                IsTrigger = true,
            },
            new CombatZoneSave(),
            spawner,
            new CombatZone { WakeDistance = radius / 2 },
            new Recruits { Spawner = spawner, Team = team },
        };
        for (var i = 0; i < Places; i++)
        {
            // Steps of two fifths of a circle give 0, 144, 288, 72 and 216 degrees, so places that
            // follow each other in the list are never neighbours. This needs an odd count: with 4,
            // only two different spots would come out. A radius of 10 puts them 4 from the middle.
            var (sine, cosine) = MathF.SinCos(i * 2 * MathF.Tau / Places);
            meeting.Add(
                new GameObject("Place", at: new Vector3(sine, 0, cosine) * radius * .4f)
                {
                    new SphereCollider { Radius = 2, IsTrigger = true },
                    new SpawnPoint(),
                }
            );
        }
        return meeting;
    }

    /// <summary>Shows the whole place at first.</summary>
    private sealed class FirstLook : Component
    {
        private const float LookSeconds = 3;
        private const int Priority = 50;

        public required VirtualCamera Overview { get; init; }

        protected override void OnStart()
        {
            base.OnStart();
            // The camera's own priority is kept and given back after the look, so it may have any
            // value. The raised one has to beat those of the other cameras.
            var usual = Overview.Priority;
            Overview.Priority = Priority;
            Later(LookSeconds, () => Overview.Priority = usual);
        }
    }

    /// <summary>Once the building is gone, everything begins anew.</summary>
    private sealed class Defended : Component
    {
        public required NexusBuilding Building { get; init; }

        protected override void OnStart()
        {
            base.OnStart();
            Building.NexusDied += Fall;
        }

        /// <summary>
        /// The event wants a plain method, so the job is started here and not waited for.
        /// </summary>
        private void Fall(NexusBuilding building) => End().Forget();

        private async Job End()
        {
            // The player is switched off first, so that he can't act during the cutscene; without
            // a player nothing happens here. Loading must wait for the cutscene, as it replaces
            // the scene in which that plays.
            PlayerFacade.Instance?.GameObject.Active = false;
            await Building.NexusDestroyCutscene.Play();
            Game.Current.Scenes.Load(GameObject.Scene!.Name);
        }
    }

    /// <summary>Puts everybody who comes on a side.</summary>
    private sealed class Recruits : Component
    {
        public required EnemySpawner Spawner { get; init; }
        public required int Team { get; init; }

        /// <summary>
        /// Listening is tied to being enabled and undone in OnDisable, so switching the object off
        /// and on doesn't recruit an enemy twice.
        /// </summary>
        protected override void OnEnable()
        {
            base.OnEnable();
            Spawner.EnemySpawned += Recruit;
        }

        protected override void OnDisable()
        {
            base.OnDisable();
            Spawner.EnemySpawned -= Recruit;
        }

        /// <summary>
        /// An enemy without a NetworkTeamMember is passed over and keeps whatever side it has.
        /// </summary>
        private void Recruit(IEnemy enemy) => enemy.GameObject.Get<NetworkTeamMember>()?.RPC_ChangeTeam(Team);
    }
}
