/*
 * Guards the wire form of the clan messages, which travel as MessagePack arrays where a member's
 * position is its only name. A few chosen messages are compared with their exact JSON form. The
 * rest is checked against a text list of classes and members: reflection describes each listed
 * type in the list's own notation, and a default instance is then written and read back.
 */
using System.Reflection;
using MessagePack;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Shared.Tests.Network.Clans;

public class ClanMessagesTests
{
    /// <summary>
    /// Names in the list are relative to this namespace, so the prefix is needed to find their
    /// types.
    /// </summary>
    private static readonly string Root = typeof(Authenticate).Namespace + ".";

    /// <summary>The messages whose form the edge cases of the protocol turn on, and how they travel.</summary>
    public static TheoryData<object, string> Forms => new()
    {
        { new LeaveClanRequest(), "[]" },
        { new StartAssaultRequest(), "[]" },
        { new SuccessResponse { ResponseCode = ResponseCode.ClanIsFull }, "[9]" },
        { new SearchRequest { Query = "fox" }, "[null,\"fox\",false]" },
        { new StateRequest { BuildingIndexes = [], RequestSiteData = true }, "[[],true]" },
        { new ClanMemberData { UserName = "Ann", Level = 3, MemberUid = "m1" }, "[\"Ann\",3,false,\"m1\",null,null,0,0,0,false,0,null]" },
        { new ModuleData { Ingredients = { ["wood"] = 5 } }, "[null,[[\"wood\",5]],null,false]" },
        { new ClanBaseInfoData { BuildingsRevision = new Dictionary<string, int> { ["b1"] = 4 }, SiteRevision = 2 }, "[[[\"b1\",4]],2]" },
        {
            new ResourceConfirmationChanged { BuildingStates = new Dictionary<string, List<BuildingState>> { ["b1"] = [] } },
            "[[[\"b1\",[]]],null]"
        },
    };

    /// <summary>
    /// The rows hold message objects, so they are read when the test runs and not listed one by one
    /// at discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forms), DisableDiscoveryEnumeration = true)]
    public void MessagesTravelAsArrays(object message, string expected) =>
        Assert.Equal(expected, MessagePackSerializer.ConvertToJson(MessagePackSerializer.Serialize(message.GetType(), message)));

    [Fact]
    public void EveryMessageKeepsItsMembersInOrder() => Assert.All(ListedClass.Load("Network/Clans/messages.txt"), expected =>
    {
        Type type = typeof(Authenticate).Assembly.GetType(Root + expected.Name)!;
        Assert.Equal(expected.ToString(), new ListedClass(expected.Name, null, [.. Describe(type)]).ToString());

        byte[] body = MessagePackSerializer.Serialize(type, Activator.CreateInstance(type));
        // With integer keys the array is as long as the highest key plus one, so a gap in the
        // numbering makes it longer than the list of members.
        Assert.Equal(expected.Members.Count, new MessagePackReader(body).ReadArrayHeader());
        // Bytes are compared instead of objects, so the messages need no equality of their own.
        Assert.Equal(body, MessagePackSerializer.Serialize(type, MessagePackSerializer.Deserialize(type, body)));
    });

    /// <summary>
    /// Only public fields are described, and each must have a Key attribute, or the lookup fails on
    /// null. Sorting by key gives the order on the wire, whatever the order in the class.
    /// </summary>
    private static IEnumerable<string> Describe(Type type) => type.GetFields()
        .OrderBy(field => field.GetCustomAttribute<KeyAttribute>()!.IntKey)
        .Select(field => $"{field.Name}:{Kind(field.FieldType)}");

    /// <summary>
    /// Enums must be caught first, because GetTypeCode reports them as their underlying number. Two
    /// type arguments give "[string:int]" for a dictionary and "string:int" for any other type. A
    /// single argument is put in brackets, so int? reads "[int]" just as a list of int does.
    /// </summary>
    private static string Kind(Type type) => type switch
    {
        { IsEnum: true } => type.Name,
        { IsGenericType: true, GenericTypeArguments: [var key, var value] } =>
            type.Name.StartsWith("Dictionary", StringComparison.Ordinal) ? $"[{Kind(key)}:{Kind(value)}]" : $"{Kind(key)}:{Kind(value)}",
        { IsGenericType: true } => $"[{Kind(type.GenericTypeArguments[0])}]",
        _ => Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => "int",
            TypeCode.Int64 => "long",
            TypeCode.Byte => "byte",
            TypeCode.Single => "float",
            TypeCode.Double => "double",
            TypeCode.Boolean => "bool",
            TypeCode.String => "string",
            TypeCode.DateTime => "date",
            _ => type.Name,
        },
    };
}
