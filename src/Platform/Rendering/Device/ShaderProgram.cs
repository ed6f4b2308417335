/*
 * Wraps one linked pair of vertex and fragment shader and feeds its uniforms from property tables.
 * The constructor compiles both sources, then reads the uniform declarations out of their text to
 * learn names, types, defaults and texture units. Before a draw, Use makes the program current,
 * looks its properties up in up to four tables and sends what is needed. SetPlaces and SetBones
 * fill two arrays outside that lookup; they write to whichever program is current, so they come
 * after Use.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Textures;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>A compiled shader that takes its properties by name and remembers them, so that only changes go to the card.</summary>
internal sealed unsafe partial class ShaderProgram
{
    private readonly uint _id;
    private readonly Property[] _properties;
    private readonly int _places;
    private readonly int _bones;

    public ShaderProgram(string name, string vertexSource, string fragmentSource)
    {
        // A version directive has to precede other code, so it is put in front here, ahead of the
        // defines that the sources may start with.
        const string version = "#version 330\n#extension GL_ARB_texture_gather : enable\n";
        _id = Load(version + vertexSource, version + fragmentSource);
        // When linking fails, raylib answers with the id of its default shader, so a test for 0
        // alone would miss it.
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"the shader '{name}' does not compile");
        // Uniforms are written to the current program, and FindProperties already writes the
        // samplers' units.
        Rlgl.EnableShader(_id);
        _places = Find("_Places");
        _bones = Find("_Bones");
        _properties = FindProperties(vertexSource + "\n" + fragmentSource);
    }

    /// <summary>Makes it the current one and gives it the values for what is drawn next.</summary>
    public void Use(GraphicsDevice device, PropertyTable? overrides, PropertyTable? material, PropertyTable frame, PropertyTable globals)
    {
        Rlgl.EnableShader(_id);
        foreach (var property in _properties)
        {
            // The first table that holds the property wins: overrides, material, frame, globals,
            // then the default from the shader's text. A "_Source" in the overrides thus hides one
            // in the material.
            if ((overrides is null || !overrides.TryGet(property.Id, out var value))
                && (material is null || !material.TryGet(property.Id, out value))
                && !frame.TryGet(property.Id, out value)
                && !globals.TryGet(property.Id, out value))
                value = property.Fallback;
            // Textures are bound on every use, because programs share the units and another may
            // have bound its own there. Plain numbers are skipped if unchanged; arrays and
            // matrices are sent again, as an array can get new contents while staying the same
            // object.
            if (property.Unit >= 0)
                SetTexture(device, property, value.Thing as Texture ?? device.White);
            else if (!property.IsKnown || value.Thing is not null || value != property.Last)
                Set(property, value);
        }
    }

    /// <summary>
    /// The id is dead afterwards, so the owner must drop this object too, as ShaderLibrary does
    /// when it tidies.
    /// </summary>
    public void Free() => Rlgl.UnloadShaderProgram(_id);

    /// <summary>Rows of the matrices that place each instance.</summary>
    public void SetPlaces(ReadOnlySpan<Vector4> rows) => SetRows(_places, rows);

    public void SetBones(ReadOnlySpan<Vector4> rows) => SetRows(_bones, rows);

    /// <summary>
    /// The count is in rows of four floats, not in instances or bones. A location of -1, for a
    /// shader without that array, makes OpenGL ignore the call.
    /// </summary>
    private static void SetRows(int location, ReadOnlySpan<Vector4> rows)
    {
        fixed (Vector4* data = rows)
            Rlgl.SetUniform(location, data, (int)ShaderUniformDataType.Vec4, rows.Length);
    }

    private static uint Load(string vertex, string fragment)
    {
        using var vertexText = vertex.ToUtf8Buffer();
        using var fragmentText = fragment.ToUtf8Buffer();
        return Rlgl.LoadShaderCode(vertexText.AsPointer(), fragmentText.AsPointer());
    }

    private static void SetTexture(GraphicsDevice device, Property property, Texture texture)
    {
        // An upload in TextureBuffer switches the active unit, so the id is fetched before this
        // property's unit is selected.
        var id = device.IdOf(texture);
        Rlgl.ActiveTextureSlot(property.Unit);
        Rlgl.EnableTexture(id);
    }

    private static void Set(Property property, in PropertyTable.Value value)
    {
        property.Last = value;
        property.IsKnown = true;
        if (property.IsMatrix)
        {
            var matrix = value.Thing is PropertyTable.MatrixHolder holder ? holder.Value : Matrix.Identity;
            Rlgl.SetUniformMatrix(property.Location, Matrix4x4.Transpose(matrix.Transposed));
            return;
        }
        if (value.Thing is Vector4[] array)
        {
            // Never sends more than the shader declares: six vectors for an array of four send
            // four, while two leave the last two elements as they were.
            fixed (Vector4* data = array)
                Rlgl.SetUniform(property.Location, data, (int)ShaderUniformDataType.Vec4, Math.Min(array.Length, property.Length));
            return;
        }
        // A float uniform reads only the first component, X, from this address.
        var number = value.Number;
        Rlgl.SetUniform(property.Location, &number, (int)property.Type, 1);
    }

    private int Find(string name)
    {
        using var text = name.ToUtf8Buffer();
        return Rlgl.GetLocationUniform(_id, text.AsPointer());
    }

    private Property[] FindProperties(string source)
    {
        var found = new List<Property>();
        var unit = 0;
        foreach (Match match in Declaration().Matches(source))
        {
            var name = match.Groups["name"].Value;
            var location = Find(name);
            // Skips uniforms that the linker dropped, the two arrays with their own setters, and
            // names that both sources declare. Skipped samplers use up no unit.
            if (location < 0 || name is "_Places" or "_Bones" || found.Exists(property => property.Id == name))
                continue;
            var type = match.Groups["type"].Value;
            var property = new Property
            {
                Id = name,
                Location = location,
                Type = type == "float" ? ShaderUniformDataType.Float : ShaderUniformDataType.Vec4,
                IsMatrix = type == "mat4",
                Length = int.TryParse(match.Groups["length"].Value, out var length) ? length : 1,
                Fallback = new PropertyTable.Value(ReadDefault(match.Groups["value"].Value), null),
                Unit = type == "sampler2D" ? unit++ : -1,
            };
            if (property.Unit >= 0)
            {
                // A sampler's value is the number of its unit. That stays fixed for the program's
                // life, so it is set once here and Use only binds textures.
                var slot = property.Unit;
                Rlgl.SetUniform(location, &slot, (int)ShaderUniformDataType.Int, 1);
            }
            found.Add(property);
        }
        return found.ToArray();
    }

    private static Vector4 ReadDefault(string text)
    {
        // The type name goes first, or its 4 would count as a number. "vec4(1, 0.5, 0, 1)" gives
        // those four, and "0.5" gives (0.5, 0, 0, 0).
        var numbers =
            Number().Matches(text.Replace("vec4", "")).Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture)).ToArray();
        return new Vector4(
            numbers.ElementAtOrDefault(0), numbers.ElementAtOrDefault(1), numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3));
    }

    /// <summary>
    /// Matches only declarations that start a line, with single spaces and a literal array length;
    /// a uniform written otherwise is never set by Use.
    /// </summary>
    [GeneratedRegex(@"^uniform (?<type>\w+) (?<name>\w+)(\[(?<length>\d+)\])?( = (?<value>[^;]+))?;", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Number();

    private sealed class Property
    {
        public required PropertyId Id { get; init; }

        public required int Location { get; init; }

        public required ShaderUniformDataType Type { get; init; }

        public required bool IsMatrix { get; init; }

        public required int Length { get; init; }

        public required PropertyTable.Value Fallback { get; init; }

        /// <summary>The texture unit; -1 for numbers.</summary>
        public required int Unit { get; init; }

        public PropertyTable.Value Last { get; set; }

        /// <summary>
        /// Tells "never sent" from "sent as zero". Without it a first value of 0 would equal the
        /// initial Last and be skipped, leaving the shader's own default in force.
        /// </summary>
        public bool IsKnown { get; set; }
    }
}
