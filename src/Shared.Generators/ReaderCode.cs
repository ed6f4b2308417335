/*
 * Emits three C# methods per record: Read chooses the class to create, Fill loops over the fields
 * in the input, and Set stores the value of one key. A key that Set doesn't know goes on to the
 * Set of the base, and false from the topmost one makes Fill skip the value. The emitted methods
 * call those of other records by their short names, so each record they refer to must be generated
 * as well.
 */
namespace Murvel.Shared.Generators;

/// <summary>The code that reads one record class, be it from a parsed tree or straight from text.</summary>
internal sealed class ReaderCode(RecordSet records, CodeText code)
{
    /// <summary>
    /// The struct constraint lets the runtime specialize the code for each reader, and "allows ref
    /// struct" admits readers that hold spans. Readers are passed by ref so that progress made in
    /// one method is seen by its caller.
    /// </summary>
    private const string AnyReader = "where TReader : struct, IRecordReader, allows ref struct";

    public void Write(ClassModel record)
    {
        // AllKindsOf is a lazy recursive query, so it is run once here for both the count and the
        // cases.
        var kinds = records.AllKindsOf(record).ToList();
        code.Block($"internal static {record.FullName} Read{record.Name}<TReader>(ref TReader reader) {AnyReader}", () =>
        {
            if (kinds.Count > 0)
                WriteChoice(record, kinds);
            // With kinds present, this line is reached when no case matches, so an unknown tag, or
            // the record's own, gives the record itself.
            code.Line($"return Fill{record.Name}(new {record.FullName}(), ref reader);");
        });
        code.Line();
        code.Block($"private static {record.FullName} Fill{record.Name}<TReader>({record.FullName} record, ref TReader reader) {AnyReader}", () =>
        {
            code.Line("var scope = reader.StartObject();");
            code.Block("while (reader.NextField(ref scope, out var key))", () =>
                code.Line($"if (!Set{record.Name}(record, key, ref reader)) reader.Skip();"));
            code.Line("return record;");
        });
        code.Line();
        code.Block($"private static bool Set{record.Name}<TReader>({record.FullName} record, scoped System.ReadOnlySpan<char> key, ref TReader reader) {AnyReader}", () =>
            WriteFields(record));
    }

    /// <summary>A tag that comes late in the text is only found with the whole object at hand.</summary>
    private void WriteChoice(ClassModel record, IReadOnlyList<ClassModel> kinds)
    {
        // The tree is read by the same Read method again, this time with the tag within reach.
        // This ends only because TryPeekTag succeeds on a tree; a false there would recurse.
        code.Block("if (!reader.TryPeekTag(out var tag))", () =>
        {
            code.Line("var tree = new TreeRecordReader(reader.ReadTree());");
            code.Line($"return Read{record.Name}(ref tree);");
        });
        code.Block("switch (tag)", () =>
        {
            // Kinds of kinds are listed too, so each case can go straight to Fill without a second
            // look at the tag.
            foreach (var kind in kinds)
                code.Line($"case \"{kind.Tag}\": return Fill{kind.Name}(new {kind.FullName}(), ref reader);");
        });
    }

    private void WriteFields(ClassModel record)
    {
        var above = records.BaseOf(record);
        // If B derives from A, SetB tries its own keys and then calls SetA, which returns false
        // when A has no base in the set.
        string otherwise = above is null ? "return false;" : $"return Set{above.Name}(record, key, ref reader);";
        if (record.Fields.Count == 0)
        {
            code.Line(otherwise);
            return;
        }

        code.Block("switch (key)", () =>
        {
            foreach (var field in record.Fields)
                code.Block($"case \"{field.Key}\":", () => WriteField(field));
            code.Line($"default: {otherwise}");
        });
    }

    private void WriteField(FieldModel field)
    {
        string target = $"record.{field.Name}";
        // The last case builds the method name from the enum member, so Int becomes
        // reader.ReadInt(), and renaming a ValueKind changes the emitted call. A byte wraps
        // without an exception: 300 becomes 44.
        string value = field.Kind switch
        {
            ValueKind.Record => $"Read{records[field.Record!].Name}(ref reader)",
            ValueKind.Byte => "unchecked((byte)reader.ReadInt())",
            _ => $"reader.Read{field.Kind}()",
        };
        switch (field.Shape)
        {
            case FieldShape.Single:
                code.Line($"{target} = {value};");
                break;
            case FieldShape.List:
                // A collection that the constructor made is reused, but cleared first so that its
                // initial content doesn't mix with what is read.
                code.Line($"var list = {target} ??= new();");
                code.Line("list.Clear();");
                code.Line("var items = reader.StartArray();");
                code.Line($"while (reader.NextElement(ref items)) list.Add({value});");
                break;
            case FieldShape.Map:
                code.Line($"var map = {target} ??= new();");
                code.Line("map.Clear();");
                code.Line("var entries = reader.StartObject();");
                // Assigning through the indexer lets the last of two equal names win, where Add
                // would throw.
                code.Line($"while (reader.NextEntry(ref entries, out var name)) map[name] = {value};");
                break;
        }

        // True tells Fill that the value has been consumed; skipping after that would lose the
        // next one.
        code.Line("return true;");
    }
}
