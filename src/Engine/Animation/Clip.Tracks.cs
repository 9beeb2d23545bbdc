using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

public sealed partial class Clip
{
    /// <summary>For keeping a clip on disk. Its events travel along.</summary>
    public void Write(BinaryWriter target)
    {
        target.Write(Name);
        target.Write(Seconds);
        target.Write((byte)Wrap);
        target.Write(GroundSpeed);
        target.Write(events.Count);
        foreach (ClipEvent written in events)
        {
            target.Write(written.Time);
            target.Write(written.Method);
            target.Write(written.Number);
            target.Write(written.Whole);
            target.Write(written.Text);
        }

        tracks.Write(target);
    }

    public static Clip Read(BinaryReader source, Skeleton skeleton)
    {
        string name = source.ReadString();
        float seconds = source.ReadSingle();
        var wrap = (WrapMode)source.ReadByte();
        float groundSpeed = source.ReadSingle();
        var events = new ClipEvent[source.ReadInt32()];
        for (int i = 0; i < events.Length; i++)
        {
            events[i] = new ClipEvent(
                source.ReadSingle(), source.ReadString(), source.ReadSingle(), source.ReadInt32(), source.ReadString());
        }

        var clip = new Clip(name, seconds, wrap, Tracks.Read(source, skeleton)) { GroundSpeed = groundSpeed };
        clip.events.AddRange(events);
        return clip;
    }

    private sealed class Tracks
    {
        public static readonly Tracks None = new() { Skeleton = Skeleton.None };

        private Quaternion[] stillTurns = [];
        private Vector3[] stillOffsets = [];
        private int[] turning = [], shifting = [];
        private ushort[] keys = [];
        private int lastKey, keySize;

        public required Skeleton Skeleton { get; init; }

        public static Tracks Pack(IReadOnlyList<SkeletonPose> frames)
        {
            SkeletonPose first = frames[0];
            int[] BonesWhere(Func<int, bool> moves) => [.. Enumerable.Range(0, first.Turns.Length).Where(moves)];
            int[] turning = BonesWhere(bone => frames.Any(frame => Angle(frame.Turns[bone], first.Turns[bone]) > 0.02f));
            int[] shifting = BonesWhere(bone => frames.Any(frame => Vector3.Distance(frame.Offsets[bone], first.Offsets[bone]) > 0.0003f));
            var tracks = new Tracks
            {
                Skeleton = first.Skeleton,
                stillTurns = [.. first.Turns],
                stillOffsets = [.. first.Offsets],
                turning = turning,
                shifting = shifting,
                lastKey = frames.Count - 1,
                keySize = (turning.Length + shifting.Length) * PackedTurn.Size,
            };
            tracks.keys = new ushort[tracks.keySize * frames.Count];
            for (int i = 0; i < frames.Count; i++)
            {
                tracks.Pack(frames[i], tracks.keys.AsSpan(i * tracks.keySize, tracks.keySize));
            }

            return tracks;
        }

        public static Tracks Read(BinaryReader source, Skeleton skeleton)
        {
            int bones = source.ReadInt32();
            if (bones != skeleton.Count)
            {
                throw new InvalidDataException($"The clip moves {bones} bones, the skeleton has {skeleton.Count}.");
            }

            var tracks = new Tracks { Skeleton = skeleton, lastKey = source.ReadInt32(), keySize = source.ReadInt32() };
            tracks.stillTurns = ReadAll<Quaternion>(source);
            tracks.stillOffsets = ReadAll<Vector3>(source);
            tracks.turning = ReadAll<int>(source);
            tracks.shifting = ReadAll<int>(source);
            tracks.keys = ReadAll<ushort>(source);
            return tracks;
        }

        public void Write(BinaryWriter target)
        {
            target.Write(Skeleton.Count);
            target.Write(lastKey);
            target.Write(keySize);
            WriteAll<Quaternion>(target, stillTurns);
            WriteAll<Vector3>(target, stillOffsets);
            WriteAll<int>(target, turning);
            WriteAll<int>(target, shifting);
            WriteAll<ushort>(target, keys);
        }

        /// <param name="share">0 at the beginning, 1 at the end.</param>
        public void Sample(float share, SkeletonPose pose)
        {
            stillTurns.CopyTo(pose.Turns, 0);
            stillOffsets.CopyTo(pose.Offsets, 0);
            if (lastKey < 1)
            {
                return;
            }

            float place = share * lastKey;
            int key = Math.Min((int)place, lastKey - 1);
            float part = place - key;
            ReadOnlySpan<ushort> from = keys.AsSpan(key * keySize, keySize);
            ReadOnlySpan<ushort> to = keys.AsSpan((key + 1) * keySize, keySize);
            int at = 0;
            foreach (int bone in turning)
            {
                pose.Turns[bone] = SkeletonPose.Mix(PackedTurn.Read(from[at..]), PackedTurn.Read(to[at..]), part);
                at += PackedTurn.Size;
            }

            foreach (int bone in shifting)
            {
                pose.Offsets[bone] = Vector3.Lerp(ReadPlace(from[at..]), ReadPlace(to[at..]), part);
                at += PackedTurn.Size;
            }
        }

        private void Pack(SkeletonPose frame, Span<ushort> target)
        {
            int at = 0;
            foreach (int bone in turning)
            {
                PackedTurn.Write(frame.Turns[bone], target[at..]);
                at += PackedTurn.Size;
            }

            foreach (int bone in shifting)
            {
                for (int axis = 0; axis < 3; axis++)
                {
                    float steps = MathF.Round(frame.Offsets[bone][axis] * PlaceSteps);
                    target[at + axis] = (ushort)(short)Math.Clamp(steps, short.MinValue, short.MaxValue);
                }

                at += PackedTurn.Size;
            }
        }

        private static Vector3 ReadPlace(ReadOnlySpan<ushort> source) =>
            new Vector3((short)source[0], (short)source[1], (short)source[2]) / PlaceSteps;

        private static T[] ReadAll<T>(BinaryReader source) where T : unmanaged
        {
            var values = new T[source.ReadInt32()];
            source.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
            return values;
        }

        private static void WriteAll<T>(BinaryWriter target, T[] values) where T : unmanaged
        {
            target.Write(values.Length);
            target.Write(MemoryMarshal.AsBytes(values.AsSpan()));
        }
    }
}
