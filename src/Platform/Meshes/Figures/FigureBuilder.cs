/*
 * Turns the lines of a figure sheet into a skinned mesh with its own rig, sockets and ragdoll for
 * one stage. Build runs each line's copies through Add, which shapes and places them, records
 * masses that later lines can stand on, makes missing bones and binds the shape to them. Make and
 * MakePart call each other to build parts out of solids and other parts. All of this happens in
 * the sheet's units; Build converts shapes and bones to metres only at the end, when sole and
 * crown are known. Lines are order-dependent, and the collected state makes a builder good for one
 * Build.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Physics;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Meshes;

/// <summary>Puts one stage of a figure together, line by line.</summary>
internal sealed class FigureBuilder(FigureSheet sheet, int stage)
{
    /// <summary>
    /// The outermost part has depth 0, so nine nested levels pass and the tenth throws. Without the
    /// limit, a part that names itself would recurse until the stack overflows.
    /// </summary>
    private const int DeepestPart = 8;

    // How far below the skin an eye turns over, in the sheet's units.
    private const float EyeDepth = 1.9f;

    /// <summary>
    /// Flips joints and bone ends to the left, as Scale(-1, 1, 1) does for shapes.
    /// </summary>
    private static readonly Vector3 Mirror = new(-1, 1, 1);

    private readonly Shape _all = new();
    private readonly FigureBones _bones = new();
    /// <summary>
    /// Keyed by the value of "as". A line can only stand on a mass that an earlier line has put
    /// here.
    /// </summary>
    private readonly Dictionary<string, FigureMass> _masses = [];
    private readonly FigurePalette _palette = new(sheet, stage, []);

    /// <param name="height">Metres from the ground to the top of head or body, without ears, horns and the like.</param>
    public Figure Build(float height)
    {
        foreach (var line in sheet.Lines)
            ForCopies(line, Add);
        if (!_masses.TryGetValue("body", out var body))
            throw new FormatException("a figure needs a line with as=body");
        var head = _masses["head"];
        // The sole is the lowest point of all shapes, but the crown counts only the masses of head
        // and body, so ears and horns rise above the given height.
        var (sole, crown) = (_all.Bounds.Min.Y, Math.Max(head.Center.Y + head.Radii.Y, body.Center.Y + body.Radii.Y));
        var scale = height / (crown - sole);
        var bones = _bones.Fit(Fit, scale);
        RigSocket[] sockets = [Socket("mouth", head, -20), Socket("hat", head, 90), Socket("back", body, 100)];
        var mesh = _all.Map(Fit)
            .ToMesh([.. bones.Select(static bone => bone.Name)], [.. bones.Select(static bone => Matrix.Move(-bone.Position))]);
        return new Figure(mesh, new Rig("figure", height, bones, sockets, Limp()), Fit(head.Center), head.Radii.X * scale, sheet.ShinyHue);

        // With the sole at -2, the crown at 18 and a height of 1, the scale is 0.05, and a point
        // at 8 lands at 0.5. Hover then lifts everything by a share of the height.
        Vector3 Fit(Vector3 point) => (point - Vector3.UnitY * sole) * scale + Vector3.UnitY * (sheet.Hover * height);

        // Offsets are relative to the bone's fitted joint, so the bones must be fitted first.
        RigSocket Socket(string name, FigureMass mass, float pitch)
        {
            var bone = _bones.Find(mass.Bone);
            return new RigSocket(name, bone, Fit(mass.SurfaceAt(0, pitch).Point) - bones[bone].Position, Quaternion.Identity);
        }

        // A head comes first, as on all rigs, and dangles from the body. All else is too small to fall by itself.
        RagdollPart[] Limp() => head.Bone == body.Bone
            ? [Capsule("head", body, -1, 0.1f, default)]
            : [Capsule("head", head, 1, 0.1f, new JointLimits(-40, 50, 35, 30)), Capsule("chest", body, -1, 0.3f, default)];

        // The smallest radius becomes the capsule's, and its axis is the longer of Y and Z. Radii
        // of 4, 6 and 5 shrink to 3.4, 5.1 and 4.25: radius 3.4, half length 1.7. A ball would
        // give 0, so a tenth of the radius is the minimum. The parent is an index into Limp's
        // array, or -1 for none.
        RagdollPart Capsule(string name, FigureMass mass, int parent, float weight, JointLimits joint)
        {
            var (bone, radii) = (_bones.Find(mass.Bone), mass.Radii * 0.85f);
            var radius = Math.Min(radii.X, Math.Min(radii.Y, radii.Z));
            var longest = radii.Z >= radii.Y ? Vector3.UnitZ : Vector3.UnitY;
            var half = Vector3.Transform(longest * Math.Max(Vector3.Dot(radii, longest) - radius, radius * 0.1f), mass.Turn);
            var (from, to) = (Fit(mass.Center - half), Fit(mass.Center + half));
            return new RagdollPart(name, bone, parent, from - bones[bone].Position, to - bones[bone].Position, radius * scale, weight, joint);
        }
    }

    /// <summary>One part by itself, without bones, in the sheet's units.</summary>
    public Shape BuildPart(string name) => MakePart(FigureLine.Parse([name], default), _palette, 1, 0);

    /// <summary>
    /// Puts the line's place in front of an error. One that already has an inner error passes
    /// unchanged, so a fault inside a part names the part's line and not each line around it.
    /// </summary>
    private void ForCopies(FigureLine line, Action<FigureLine> add)
    {
        try
        {
            foreach (var copy in line.CopiesFor(stage))
                add(copy);
        }
        catch (FormatException error) when (error.InnerException is null)
        {
            throw new FormatException($"{line.Place}: {error.Message}", error);
        }
    }

    private void Add(FigureLine line)
    {
        var (shape, origin, normal, anchor) = Place(line);
        // Without an anchor the part hangs on the body's bone, or on the root until there is a
        // body.
        var parent = anchor?.Bone ?? (_masses.GetValueOrDefault("body")?.Bone ?? FigureBones.Root);
        // "bone=tail,3" asks for a chain of three bones called tail; without the option the part
        // moves with its parent's bone.
        var named = line["bone"]?.Split(',');
        var bone = named?[0] ?? parent;
        var (joint, end, radius) = (origin, shape.FarthestFrom(origin), 0f);
        if (line["as"] is { } name)
        {
            var radii = line.Vector("size", 1);
            _masses[name] = new FigureMass(origin, radii, Angles.FromEuler(line.Vector("turn")), bone);
            // Until it gets a head, a figure wears its face on its body.
            _masses.TryAdd("head", _masses[name]);
            // A head nods about its neck, which lies towards the body.
            (joint, end, radius) = (Vector3.Lerp(origin, anchor?.Center ?? origin, 0.35f), origin, Math.Min(radii.X, radii.Y) * 0.85f);
        }
        // A part called "round" gets a shut eye if the sheet also has "round_shut". This replaces
        // whatever bone the line names.
        if (sheet.Parts.ContainsKey(line.Solid + "_shut"))
        {
            // The shut eye waits inside the head, back to back with the open one: half a turn of the bone swaps them.
            (bone, joint) = ("eye", origin - normal * EyeDepth);
            // Turn works about the origin, so the joint is moved there and back. With the surface
            // at z = 10 facing forwards the joint is at 8.1, and a point at 10 ends up at 6.2.
            shape.Add(Place(line with { Solid = line.Solid + "_shut" }).Shape.Move(-joint).Turn(0, 180, 0).Move(joint));
        }
        var count = named is [_, var joints] ? (int)line.Number(joints) : 1;
        // The left side takes a flipped copy, which leaves the original untouched for the right.
        foreach (var (side, flip) in line.Has("pair") ? [("_l", Mirror), ("_r", Vector3.One)] : new[] { ("", Vector3.One) })
        {
            // Only the first line that names a bone sets its joint, end and radius; later ones
            // just follow it. Masses and legs count as bearing the body.
            if (!_bones.Has(bone, side))
                _bones.Add(bone, side, parent, count, joint * flip, end * flip, radius, radius > 0 || bone.EndsWith("leg"));
            _all.Add(_bones.Bind(side == "_l" ? shape.Copy().Scale(-1, 1, 1) : shape, bone, side));
        }
    }

    /// <summary>The line's shape in the space of the figure, with the point that it stands on.</summary>
    private (Shape Shape, Vector3 Origin, Vector3 Normal, FigureMass? Anchor) Place(FigureLine line)
    {
        var shape = Make(line, _palette, 1, 0);
        var offset = line.Vector("at");
        // Without "on", the offset is measured from the figure's origin.
        if (line["on"]?.Split(',') is not [var name, .. var angles])
            return (shape.Move(offset), offset, Vector3.UnitZ, null);
        if (!_masses.TryGetValue(name, out var mass))
            throw new FormatException($"no line before this one has as={name}{Spelling.Suggest(name, _masses.Keys)}");
        // A name without exactly two angles places the part relative to the middle of the mass.
        if (angles.Length != 2)
            return (shape.Move(mass.Center + offset), mass.Center + offset, Vector3.UnitZ, mass);
        var (yaw, pitch) = (line.Number(angles[0]), line.Number(angles[1]));
        var (point, normal) = mass.SurfaceAt(yaw, pitch);
        if (line.Has("flat"))
            return (mass.Wrap(shape.Move(offset), yaw, pitch), point, normal, mass);
        // With "out" the part's up axis follows the surface normal, and so does the offset:
        // at=0,2,0 lifts it 2 off the skin. Otherwise both keep the figure's axes.
        var outwards = line.Has("out") ? Angles.FromUpTo(normal) : Quaternion.Identity;
        var origin = point + Vector3.Transform(offset, outwards);
        return (shape.Map(corner => origin + Vector3.Transform(corner, outwards)), origin, normal, mass);
    }

    /// <summary>The line's solid or part, painted, sized and turned.</summary>
    private Shape Make(FigureLine line, FigurePalette palette, float scale, int depth)
    {
        var (size, turn) = (line.Vector("size", 1), line.Vector("turn"));
        // Nested sizes multiply: size=2,4,1 inside a scale of 0.5 gives 3 * 0.5 = 1.5. Depth along
        // Z is left out.
        scale *= (MathF.Abs(size.X) + MathF.Abs(size.Y)) / 2;
        var colors = palette.ListedBy(line) is { Length: > 0 } listed ? listed : [palette.Find("a")];
        // Built-in solids are tried first, so they win over a part of the same name.
        var shape = FigureSolids.Make(line, colors, scale) ?? MakePart(line, palette.Inside(line), scale, depth);
        // Sizing comes before turning, so it acts along the part's own axes. The paint below sees
        // the turned normals: "over" reaches faces within about 47 degrees of straight up.
        shape.Scale(size.X, size.Y, size.Z).Turn(turn.X, turn.Y, turn.Z);
        if (line["under"] is { } under)
            shape.Paint(palette.Find(under), static (_, normal) => normal.Y < -0.3f);
        if (line["over"] is { } over)
            shape.Paint(palette.Find(over), static (_, normal) => normal.Y > 0.68f);
        return shape;
    }

    private Shape MakePart(FigureLine line, FigurePalette palette, float scale, int depth)
    {
        if (!sheet.Parts.TryGetValue(line.Solid, out var part))
        {
            var known = sheet.Parts.Keys.Concat(FigureSolids.Names);
            throw new FormatException($"there is no part '{line.Solid}'{Spelling.Suggest(line.Solid, known)}");
        }
        if (depth > DeepestPart)
            throw new FormatException($"the part '{line.Solid}' contains itself");
        var shape = new Shape();
        foreach (var inner in part)
        {
            ForCopies(inner, copy =>
            {
                // Inside a part, pieces are placed by "at" alone; anchors and bones are the
                // business of the outer line.
                var piece = Make(copy, palette, scale, depth + 1).Move(copy.Vector("at"));
                if (copy.Has("pair"))
                    piece.Mirrored();
                // Coming after "pair", this doubles both sides, so the two flags together give
                // four pieces.
                if (copy.Has("twin"))
                    piece.Add(piece.Copy().Scale(1, 1, -1));
                // The turn follows the move, so pieces circle the part's upright axis: row=4 with
                // spin=0..270 puts them at 0, 90, 180 and 270 degrees.
                shape.Add(copy["spin"] is { } degrees ? piece.Turn(0, copy.Number(degrees), 0) : piece);
            });
        }
        return shape;
    }
}
