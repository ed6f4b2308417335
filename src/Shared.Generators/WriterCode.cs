/*
 * Emits a Serialize method per record, which writes the tag and then the fields of the whole
 * lineage as one dictionary. A record that others derive from also gets SerializeInherited, which
 * picks the Serialize method by the object's runtime type. WriteField branches on the shape of a
 * field: values with a key go through WriteEntry, list elements through WriteElement, and both use
 * RecordCall for nested records. In the emitted code a bool, next or nextItem, is passed by ref to
 * track whether something has already been written at that level.
 */
namespace Murvel.Shared.Generators;

/// <summary>The code that writes one record class, and the dispatcher of one that others derive from.</summary>
internal sealed class WriterCode(RecordSet records, CodeText code)
{
    public void Write(ClassModel record)
    {
        // The emitted method doesn't check obj for null; the code emitted around nested calls does
        // that first.
        code.Block($"public static void Serialize{record.Name}(ISerializeWriter writer, {record.FullName} obj)", () =>
        {
            code.Line("writer.WriteDictionaryStart();");
            code.Line("bool next = false;");
            // The tag comes before the fields so that a reader can peek at it without building a
            // tree of the whole object.
            if (record.Tag is not null)
            {
                code.Line("writer.WriteKey(\"_t\");");
                code.Line($"writer.WriteValue(\"{record.Tag}\");");
                // The tag is written without NextValue, so the flag has to be set by hand for the
                // first field after it.
                code.Line("next = true;");
            }

            // Own fields come first, then those of each base. They are all written here, so no
            // Serialize method calls that of its base.
            foreach (var field in records.Lineage(record).SelectMany(r => r.Fields))
                WriteField(field);
            code.Line("writer.WriteDictionaryEnd();");
        });

        if (records.HasDerived(record))
            WriteDispatcher(record);
    }

    private void WriteDispatcher(ClassModel record)
    {
        code.Line();
        code.Block($"public static void SerializeInherited{record.Name}(ISerializeWriter writer, {record.FullName} obj)", () =>
            code.Block("switch (obj)", () =>
            {
                // A null object writes nothing at all.
                code.Line("case null: break;");
                // Descendants puts the deepest classes first, and the switch needs that: with C
                // deriving from B and B from A, the cases are C, then B, with A as the default. A
                // case for B placed before C would catch every C, which the compiler rejects.
                foreach (var derived in records.Descendants(record))
                    code.Line($"case {derived.FullName} record: Serialize{derived.Name}(writer, record); break;");
                code.Line($"default: Serialize{record.Name}(writer, obj); break;");
            }));
    }

    private void WriteField(FieldModel field)
    {
        string value = $"obj.{field.Name}";
        switch (field.Shape)
        {
            case FieldShape.Single:
                WriteEntry(field, "next", $"\"{field.Key}\"", value);
                break;
            case FieldShape.List:
                WriteContainer(field, value, "Array", () =>
                    code.Block($"foreach (var item in {value})", () => WriteElement(field)));
                break;
            case FieldShape.Map:
                // Entry keys are known only at run time and are escaped then, while a field's key
                // is emitted as a literal. The entries use nextItem because the inner dictionary
                // starts afresh.
                WriteContainer(field, value, "Dictionary", () =>
                    code.Block($"foreach (var entry in {value})", () => WriteEntry(field, "nextItem", "ProfileDataJsonWriter.EscapeKey(entry.Key)", "entry.Value")));
                break;
        }
    }

    /// <summary>
    /// A null or empty collection leaves out its key as well. The check therefore has to come
    /// before NextValue, which would otherwise announce a value that never follows.
    /// </summary>
    private void WriteContainer(FieldModel field, string value, string kind, Action content) =>
        code.Block($"if ({value} != null && {value}.Count > 0)", () =>
        {
            code.Line("writer.NextValue(ref next);");
            code.Line($"writer.WriteKey(\"{field.Key}\");");
            code.Line($"writer.Write{kind}Start();");
            code.Line("bool nextItem = false;");
            content();
            code.Line($"writer.Write{kind}End();");
        });

    /// <summary>
    /// The flag, key and value are pieces of C# source, not data. An Int field Hp with key "hp"
    /// gives writer.WriteKeyValue(ref next, "hp", obj.Hp); and a map passes nextItem and
    /// entry.Value instead.
    /// </summary>
    private void WriteEntry(FieldModel field, string flag, string key, string value)
    {
        switch (field.Kind)
        {
            case ValueKind.UnicodeString:
                code.Line($"writer.WriteKeyUnicodeString(ref {flag}, {key}, {value}?.Value);");
                break;
            case ValueKind.Vector3:
                code.Line($"writer.WriteKeyVector3(ref {flag}, {key}, {value}.X, {value}.Y, {value}.Z);");
                break;
            case ValueKind.BitArray:
                code.Line($"writer.WriteKeyBitArray(ref {flag}, {key}, {value}?.Bits);");
                break;
            case ValueKind.Record:
                // A missing record is dropped before the flag or the key is touched, so the
                // entries around it stay well formed.
                code.Block($"if ({value} != null)", () =>
                {
                    code.Line($"writer.NextValue(ref {flag});");
                    code.Line($"writer.WriteKey({key});");
                    code.Line(RecordCall(field, value));
                });
                break;
            default:
                code.Line($"writer.WriteKeyValue(ref {flag}, {key}, {value});");
                break;
        }
    }

    /// <summary>Every element is written; a missing record has no form of its own and is left out.</summary>
    private void WriteElement(FieldModel field)
    {
        // Skipping must come before NextValue, or a separator would stand without an element. A
        // list of a, null, b is written with two elements.
        if (field.Kind == ValueKind.Record)
            code.Line("if (item == null) continue;");
        code.Line("writer.NextValue(ref nextItem);");
        // Missing strings and bit arrays are written as empty ones, so these lists keep their
        // length and the positions of their elements.
        code.Line(field.Kind switch
        {
            ValueKind.UnicodeString => "writer.WriteUnicodeString(item?.Value ?? \"\");",
            ValueKind.Vector3 => "writer.WriteVector3(item.X, item.Y, item.Z);",
            ValueKind.BitArray => "writer.WriteBitArray(item?.Bits ?? System.Array.Empty<uint>());",
            ValueKind.String => "writer.WriteValue(item ?? \"\");",
            ValueKind.Record => RecordCall(field, "item"),
            _ => "writer.WriteValue(item);",
        });
    }

    /// <summary>
    /// The choice rests on the declared type of the field: if other records derive from it, the
    /// value may be one of those and must go through the dispatcher. The indexer throws if the
    /// record isn't in the set.
    /// </summary>
    private string RecordCall(FieldModel field, string value)
    {
        var record = records[field.Record!];
        return $"Serialize{(records.HasDerived(record) ? "Inherited" : "")}{record.Name}(writer, {value});";
    }
}
