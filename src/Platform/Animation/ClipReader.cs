/*
 * Turns the XML of a clip into evenly spaced samples. ReadClip first gathers the children's keys
 * by name in the dictionaries, then bakes each bone's keys into a track, and the named values
 * likewise. Mistakes in numbers and names go to the problem list and reading goes on with a
 * fallback, so one pass can report several. The gathered keys belong to one clip, which is why
 * each Read makes a new reader.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Animation;

/// <summary>
/// Reads a clip that is written as a few poses:
/// <code>
/// &lt;Clip length="1" loop="true" alternate="true"&gt;
///   &lt;Pose at="0" upper_leg_r="-25 0 0" hips.move="0 0.01 0"/&gt;
///   &lt;Event at="0.4" call="OnAnimationEventFired" text="pickup_complete"/&gt;
///   &lt;Value at="0.4" of="bow_string_pulled" is="1"/&gt;
/// </code>
/// An attribute is a bone and its turn in degrees about x, y and z (x alone will do); with ".move" its way in heights of the
/// body. A name without "_l" or "_r" means both sides, mirrored. A pose says only what changes.
/// </summary>
internal sealed class ClipReader
{
    private static readonly string[] ClipAttributes = ["length", "loop", "alternate", "grounded", "travels"];

    private readonly ProblemList _problems;
    /// <summary>
    /// Turns in degrees and moves are kept apart, as a bone may have keys for one and not the
    /// other, at different moments.
    /// </summary>
    private readonly Dictionary<string, KeyedValue> _turns = [];
    private readonly Dictionary<string, KeyedValue> _moves = [];
    private readonly Dictionary<string, KeyedValue> _values = [];
    private readonly List<ClipEvent> _events = [];

    private ClipReader(ProblemList problems) => _problems = problems;

    [AssetFile("clips", ".xml")]
    internal static AnimationClip? Read(ContentFile file)
    {
        using var text = File.OpenText(file.Path);
        return Read(text, Path.GetFileNameWithoutExtension(file.Path), file.Name, file.Problems);
    }

    /// <summary>
    /// Gives null only when the template reader yields no root.
    /// </summary>
    internal static AnimationClip? Read(TextReader text, string name, string file, ProblemList problems) =>
        TemplateReader.Read(text, file, problems) is { } root ? new ClipReader(problems).ReadClip(root, name) : null;

    private AnimationClip ReadClip(TemplateNode root, string name)
    {
        foreach (var attribute in root.Attributes)
        {
            if (!ClipAttributes.Contains(attribute.Name))
                _problems.Add(attribute.Place, $"a clip has no '{attribute.Name}'{Spelling.Suggest(attribute.Name, ClipAttributes)}");
        }
        var length = Number(root, "length", 1);
        if (length <= 0)
            _problems.Add(root.PlaceOf("length"), "a clip takes more than no time");
        foreach (var node in root.Children)
            ReadMoment(node);
        // A length of zero or less was reported above but still gives a clip, one sample step
        // long. This comes after the children are read and before anything is sampled.
        length = Math.Max(length, 1 / ClipTrack.Rate);
        // Zero tells KeyedValue that the movement doesn't repeat.
        var round = Flag(root, "loop") ? length : 0;
        // Events are sorted by time, whatever their order in the file. Without "grounded", a clip
        // stays on the ground unless it travels; a written "grounded" decides alone.
        return new AnimationClip(name, length, Flag(root, "loop"), Bake(length, round))
        {
            Alternates = Flag(root, "alternate"),
            IsGrounded = root["grounded"] is null ? !Flag(root, "travels") : Flag(root, "grounded"),
            Travels = Flag(root, "travels"),
            Events = [.. _events.OrderBy(static happening => happening.At)],
            Values = _values.Select(value => (Animator.Hash(value.Key), Sample(value.Key, null, value.Value, length, round))).ToArray(),
        };
    }

    private void ReadMoment(TemplateNode node)
    {
        var at = Number(node, "at", 0);
        switch (node.Name)
        {
            case "Pose":
                foreach (var attribute in node.Attributes)
                {
                    // "at" is the pose's moment; every other attribute is taken for a bone.
                    if (attribute.Name != "at")
                        ReadBone(attribute, at);
                }
                break;
            case "Event":
                _events.Add(new ClipEvent(at, node["call"] ?? "", node["text"] ?? "", (int)Number(node, "number", 0), Number(node, "value", 0)));
                if (node["call"] is null)
                    _problems.Add(node.Place, "an event needs the name of a method in 'call'");
                break;
            case "Value":
                // The number is put on all three axes, so that a plain value can use the same keys
                // and sampling as a bone's move.
                KeysOf(_values, node["of"] ?? "").Add(at, new Vector3(Number(node, "is", 0)));
                break;
            default:
                _problems.Add(node.Place, $"a clip has no <{node.Name}>{Spelling.Suggest(node.Name, ["Pose", "Event", "Value"])}");
                break;
        }
    }

    private void ReadBone(TemplateAttribute attribute, float at)
    {
        var isMove = attribute.Name.EndsWith(".move", StringComparison.Ordinal);
        var numbers = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Axes that aren't written stay zero: "-25" becomes (-25, 0, 0).
        var value = new float[3];
        for (var i = 0; i < numbers.Length; i++)
        {
            // The count is tested first, as a fourth number would have no place in the array. One
            // bad number drops the whole attribute.
            if (i >= 3 || !float.TryParse(numbers[i], CultureInfo.InvariantCulture, out value[i]))
            {
                _problems.Add(attribute.Place, $"{attribute.Name}: '{attribute.Value}' is not up to three numbers");
                return;
            }
        }
        // "hips.move" is filed under "hips" among the moves, so that Bake can join it with the
        // turns of "hips".
        var keys = isMove ? KeysOf(_moves, attribute.Name[..^".move".Length]) : KeysOf(_turns, attribute.Name);
        keys.Add(at, new Vector3(value[0], value[1], value[2]));
    }

    /// <summary>
    /// The union gives one track to a bone that has turns, moves or both; the missing kind arrives
    /// in Sample as null.
    /// </summary>
    private ClipTrack[] Bake(float length, float round) =>
    [
        .. _turns.Keys.Union(_moves.Keys)
            .Select(bone => Sample(bone, _turns.GetValueOrDefault(bone), _moves.GetValueOrDefault(bone), length, round)),
    ];

    private static ClipTrack Sample(string name, KeyedValue? turns, KeyedValue? moves, float length, float round)
    {
        // Rounded up, plus one for the sample at zero: a clip of 2.4 steps gets 3 + 1 = 4 samples,
        // at steps 0 to 3. Two is the least, so there is a pair to blend between.
        var count = Math.Max((int)MathF.Ceiling(length * ClipTrack.Rate) + 1, 2);
        var track = new ClipTrack(name, new Quaternion[count], moves is null ? null : new Vector3[count]);
        for (var i = 0; i < count; i++)
        {
            // The last sample of a loop may lie a little behind its end, where the first round goes on into the second.
            var time = i / ClipTrack.Rate;
            // In that clip of 2.4 steps, sample 3 reads step 0.6 of the next round if it loops,
            // else the end at 2.4.
            var at = round > 0 ? time % round : Math.Min(time, length);
            track.Turns[i] = turns is null ? Quaternion.Identity : Angles.FromEuler(turns.At(at, round));
            // A quaternion and its negative are the same turn. Keeping neighbours on the same side
            // lets blending between them take the short way.
            if (i > 0 && Quaternion.Dot(track.Turns[i], track.Turns[i - 1]) < 0)
                track.Turns[i] = -track.Turns[i];
            if (moves is not null)
                track.Moves![i] = moves.At(at, round);
        }
        return track;
    }

    private static KeyedValue KeysOf(Dictionary<string, KeyedValue> all, string name)
    {
        if (!all.TryGetValue(name, out var keys))
            all[name] = keys = new KeyedValue();
        return keys;
    }

    /// <summary>
    /// Only the exact text "true" counts; "True", "1" or a missing attribute are false.
    /// </summary>
    private static bool Flag(TemplateNode node, string name) => node[name] == "true";

    /// <summary>
    /// A missing attribute quietly gives the fallback, an unreadable one gives it with a problem.
    /// The invariant culture keeps the decimal point the same on every machine.
    /// </summary>
    private float Number(TemplateNode node, string name, float otherwise)
    {
        if (node.Find(name) is not { } attribute)
            return otherwise;
        if (float.TryParse(attribute.Value, CultureInfo.InvariantCulture, out var number))
            return number;
        _problems.Add(attribute.Place, $"{name}: '{attribute.Value}' is not a number");
        return otherwise;
    }
}
