/*
 * Keeps the motion of a clip in compact form and carries the clip to and from a binary stream.
 * Pack stores the first pose in full, then adds packed keys per frame for just those bones that
 * leave it; Sample rebuilds a pose from both at a point in the clip. Write and Read handle the
 * clip's own values and events, then pass the same stream on to the tracks. The stream has no
 * field tags, so each reader must mirror its writer's order, and Pack and Sample must walk the
 * bones alike.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

public sealed partial class Clip
{
    /// <summary>Serializes the clip, with its events, for the disk cache.</summary>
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
            target.Write(written.FloatValue);
            target.Write(written.IntValue);
            target.Write(written.Text);
        }

        tracks.Write(target);
    }

    /// <summary>
    /// The stream holds no skeleton, just its bone count, so the caller brings the one the clip was
    /// packed for.
    /// </summary>
    public static Clip Read(BinaryReader source, Skeleton skeleton)
    {
        string name = source.ReadString();
        float seconds = source.ReadSingle();
        var wrap = (WrapMode)source.ReadByte();
        float groundSpeed = source.ReadSingle();
        var events = new ClipEvent[source.ReadInt32()];
        for (int i = 0; i < events.Length; i++)
        {
            // C# evaluates arguments from left to right, so these reads run in the order in which
            // Write stored the fields.
            events[i] = new ClipEvent(
                source.ReadSingle(),
                source.ReadString(),
                source.ReadSingle(),
                source.ReadInt32(),
                source.ReadString()
            );
        }

        var clip = new Clip(name, seconds, wrap, Tracks.Read(source, skeleton)) { GroundSpeed = groundSpeed };
        // AddEvent kept the events sorted by time before they were written, so they can be
        // appended without sorting again.
        clip.events.AddRange(events);
        return clip;
    }

    private sealed class Tracks
    {
        public static readonly Tracks None = new() { Skeleton = Skeleton.None };

        private Quaternion[] constantRotations = [];
        private Vector3[] constantOffsets = [];
        /// <summary>
        /// Bone indices in ascending order. They also set the order of the slots within a frame's
        /// keys.
        /// </summary>
        private int[] rotatingBones = [],
            translatingBones = [];
        private ushort[] keys = [];
        /// <summary>
        /// The index of the last frame, and the number of ushorts that one frame takes in keys.
        /// </summary>
        private int lastKey,
            keySize;

        public required Skeleton Skeleton { get; init; }

        /// <summary>
        /// Needs at least one frame. A single frame never differs from itself, so it leaves no keys
        /// and the clip is a still pose.
        /// </summary>
        public static Tracks Pack(IReadOnlyList<SkeletonPose> frames)
        {
            SkeletonPose first = frames[0];
            int[] BonesWhere(Func<int, bool> moves) => [.. Enumerable.Range(0, first.Rotations.Length).Where(moves)];
            // Each frame is compared with the first, not with its neighbour, so a slow drift
            // counts once it adds up past the threshold.
            int[] rotatingBones = BonesWhere(bone =>
                frames.Any(frame => Angle(frame.Rotations[bone], first.Rotations[bone]) > 0.02f)
            );
            int[] translatingBones = BonesWhere(bone =>
                frames.Any(frame => Vector3.Distance(frame.Offsets[bone], first.Offsets[bone]) > 0.0003f)
            );
            var tracks = new Tracks
            {
                Skeleton = first.Skeleton,
                constantRotations = [.. first.Rotations],
                constantOffsets = [.. first.Offsets],
                rotatingBones = rotatingBones,
                translatingBones = translatingBones,
                lastKey = frames.Count - 1,
                keySize = (rotatingBones.Length + translatingBones.Length) * PackedRotation.Size,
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
            // Tracks address bones by index, so a skeleton of another size would get rotations and
            // offsets that don't fit its arrays.
            if (bones != skeleton.Count)
            {
                throw new InvalidDataException($"The clip moves {bones} bones, the skeleton has {skeleton.Count}.");
            }

            var tracks = new Tracks
            {
                Skeleton = skeleton,
                lastKey = source.ReadInt32(),
                keySize = source.ReadInt32(),
            };
            tracks.constantRotations = ReadAll<Quaternion>(source);
            tracks.constantOffsets = ReadAll<Vector3>(source);
            tracks.rotatingBones = ReadAll<int>(source);
            tracks.translatingBones = ReadAll<int>(source);
            tracks.keys = ReadAll<ushort>(source);
            return tracks;
        }

        public void Write(BinaryWriter target)
        {
            target.Write(Skeleton.Count);
            target.Write(lastKey);
            target.Write(keySize);
            WriteAll<Quaternion>(target, constantRotations);
            WriteAll<Vector3>(target, constantOffsets);
            WriteAll<int>(target, rotatingBones);
            WriteAll<int>(target, translatingBones);
            WriteAll<ushort>(target, keys);
        }

        /// <param name="share">0 at the beginning, 1 at the end.</param>
        public void Sample(float share, SkeletonPose pose)
        {
            // Every bone gets its constant first, so nothing of the pose's former content remains;
            // moving bones are overwritten below.
            constantRotations.CopyTo(pose.Rotations, 0);
            constantOffsets.CopyTo(pose.Offsets, 0);
            if (lastKey < 1)
            {
                return;
            }

            float place = share * lastKey;
            // Stopping one short of the last key keeps key + 1 in range. With 31 frames lastKey is
            // 30: share 0.55 gives place 16.5, key 16 and part 0.5, while share 1 gives key 29 and
            // part 1, exactly the last frame.
            int key = Math.Min((int)place, lastKey - 1);
            float part = place - key;
            ReadOnlySpan<ushort> from = keys.AsSpan(key * keySize, keySize);
            ReadOnlySpan<ushort> to = keys.AsSpan((key + 1) * keySize, keySize);
            int at = 0;
            foreach (int bone in rotatingBones)
            {
                pose.Rotations[bone] = SkeletonPose.Nlerp(PackedRotation.Read(from[at..]), PackedRotation.Read(to[at..]), part);
                at += PackedRotation.Size;
            }

            foreach (int bone in translatingBones)
            {
                pose.Offsets[bone] = Vector3.Lerp(ReadPosition(from[at..]), ReadPosition(to[at..]), part);
                at += PackedRotation.Size;
            }
        }

        private void Pack(SkeletonPose frame, Span<ushort> target)
        {
            int at = 0;
            foreach (int bone in rotatingBones)
            {
                PackedRotation.Write(frame.Rotations[bone], target[at..]);
                at += PackedRotation.Size;
            }

            foreach (int bone in translatingBones)
            {
                for (int axis = 0; axis < 3; axis++)
                {
                    float steps = MathF.Round(frame.Offsets[bone][axis] * PositionSteps);
                    // Offsets out of range stick at the limit instead of wrapping round. The cast
                    // through short keeps the sign bits: -5 is stored as 65531, and ReadPosition
                    // turns it back into -5.
                    target[at + axis] = (ushort)(short)Math.Clamp(steps, short.MinValue, short.MaxValue);
                }

                // A position takes a slot as large as a rotation's, which is why keySize can
                // multiply both bone counts by one size.
                at += PackedRotation.Size;
            }
        }

        private static Vector3 ReadPosition(ReadOnlySpan<ushort> source) =>
            new Vector3((short)source[0], (short)source[1], (short)source[2]) / PositionSteps;

        private static T[] ReadAll<T>(BinaryReader source)
            where T : unmanaged
        {
            var values = new T[source.ReadInt32()];
            // Fills the array's own memory, and throws if the stream ends early.
            source.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
            return values;
        }

        private static void WriteAll<T>(BinaryWriter target, T[] values)
            where T : unmanaged
        {
            // The count is in elements, not bytes, and must come first, because writing a span
            // adds no length of its own.
            target.Write(values.Length);
            target.Write(MemoryMarshal.AsBytes(values.AsSpan()));
        }
    }
}
