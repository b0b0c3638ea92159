/*
 * Spreads the work of many objects over frames, so that a member in one bucket is called on every
 * fourth turn. Frame updates and fixed steps have separate Buckets, each with its own position and
 * its own count for Auto. RunNext copies the bucket whose turn it is and calls the copy, which
 * lets members register or deregister during their own update.
 */
namespace Game.Core;

/// <summary>An object that does not need an update every frame.</summary>
public interface IBatchUpdate
{
    void BatchUpdate();

    void BatchFixedUpdate();
}

/// <summary>Distributes its members over four buckets. Each frame and each fixed step updates one bucket.</summary>
public sealed class UpdateSlicer : LiveSingleton<UpdateSlicer>
{
    private const int TotalBucket = 4;

    private readonly Buckets slicedUpdateBehavioursBucket = new();
    private readonly Buckets slicedFixedUpdateBehavioursBucket = new();

    /// <summary>
    /// The values of BucketA to BucketC serve as bucket indexes, so they must stay first and in
    /// this order. The fourth bucket is filled only by Auto and Always.
    /// </summary>
    public enum UpdateMode
    {
        BucketA,
        BucketB,
        BucketC,

        /// <summary>Updated every time.</summary>
        Always,

        /// <summary>Updated every fourth time. Members are distributed evenly.</summary>
        Auto,

        /// <summary>Not updated.</summary>
        None,
    }

    /// <summary>
    /// Only adds: to change a member's modes, deregister it first, or it also stays in its old
    /// buckets.
    /// </summary>
    public void RegisterSlicedUpdate(IBatchUpdate member, UpdateMode update, UpdateMode fixedUpdate)
    {
        slicedUpdateBehavioursBucket.Add(member, update);
        slicedFixedUpdateBehavioursBucket.Add(member, fixedUpdate);
    }

    public void DeregisterSlicedUpdate(IBatchUpdate member)
    {
        slicedUpdateBehavioursBucket.Remove(member);
        slicedFixedUpdateBehavioursBucket.Remove(member);
    }

    protected override void OnUpdate(float delta) => slicedUpdateBehavioursBucket.RunNext(static member => member.BatchUpdate());

    protected override void OnFixedUpdate(float step) => slicedFixedUpdateBehavioursBucket.RunNext(static member => member.BatchFixedUpdate());

    private sealed class Buckets
    {
        private readonly List<IBatchUpdate>[] buckets = [[], [], [], []];
        /// <summary>
        /// The members being called now; empty between two runs.
        /// </summary>
        private readonly List<IBatchUpdate> running = [];
        private int current;
        /// <summary>
        /// Counts Auto registrations only. The first goes to bucket 0, the fourth to bucket 3 and
        /// the fifth to bucket 0 again.
        /// </summary>
        private int registerIndex;

        public void Add(IBatchUpdate member, UpdateMode mode)
        {
            for (int i = 0; i < TotalBucket; i++)
            {
                bool belongs = mode == UpdateMode.Always || i == (mode == UpdateMode.Auto ? registerIndex % TotalBucket : (int)mode);

                if (belongs && mode != UpdateMode.None && !buckets[i].Contains(member))
                    buckets[i].Add(member);
            }

            if (mode == UpdateMode.Auto)
                registerIndex++;
        }

        public void Remove(IBatchUpdate member)
        {
            foreach (List<IBatchUpdate> bucket in buckets)
                bucket.Remove(member);

            // A member that was removed during the update is skipped.
            int index = running.IndexOf(member);

            // Replaced rather than removed, because a shorter list would shift the following
            // members and make RunNext miss one.
            if (index >= 0)
                running[index] = Nobody.One;
        }

        public void RunNext(Action<IBatchUpdate> call)
        {
            // A member that is added to this bucket during the run is not in the copy and waits
            // for the bucket's next turn.
            running.AddRange(buckets[current]);
            current = (current + 1) % TotalBucket;

            for (int i = 0; i < running.Count; i++)
            {
                // Caught per member, so that one failure neither stops the others nor keeps the
                // list from being cleared.
                try
                {
                    call(running[i]);
                }
                catch (Exception error)
                {
                    Logger.LogError(running[i].GetType().Name, error);
                }
            }

            running.Clear();
        }
    }

    private sealed class Nobody : IBatchUpdate
    {
        public static readonly Nobody One = new();

        public void BatchUpdate()
        {
        }

        public void BatchFixedUpdate()
        {
        }
    }
}
