using System.CodeDom.Compiler;
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Tests;

/// <summary>
/// Checks that static fields carry no state from one run of the game to the next. <see cref="PerRun{T}"/> stores a separate value for each
/// run instead.
/// </summary>
public class StaticStateTests
{
    /// <summary>
    /// Types of objects that all runs of the game in one process may share. The objects are read from files that never change, belong to
    /// the only window of the process, or are made read-only by .NET.
    /// </summary>
    static readonly Type[] Shared =
    [
        typeof(Atlas), typeof(FontFace), typeof(Language), typeof(Texture), typeof(Material), typeof(Gl), typeof(GameWindow),
        typeof(CultureInfo), typeof(JsonSerializerOptions),
    ];

    /// <summary>Static fields that may change, because all runs of the game in one process can share their values.</summary>
    static readonly string[] AllowedFields =
    [
        "HookTable.Known", "Assets.Fields", "SoundFile.Known", "PerRunIndices._last", "SavedTypes.NamedTypes", "Speaker.DeviceLock",
    ];

    [Fact]
    public void No_static_field_carries_state_from_one_run_of_the_game_to_the_next()
    {
        Assembly[] assemblies = [typeof(Run).Assembly, typeof(AGame).Assembly, typeof(UnitorGame).Assembly, GameStart.Assembly];
        string leaks = string.Join(Environment.NewLine, assemblies.SelectMany(Leaks).Except(AllowedFields));
        Assert.True(leaks == "", leaks);
    }

    [Fact]
    public void The_check_for_shared_state_finds_all_static_fields_that_can_change()
    {
        var leaks = Leaks(typeof(Leaky).Assembly).Where(name => name.StartsWith("Leaky", StringComparison.Ordinal));
        Assert.Equal(["Leaky.Changed", "Leaky.Count", "Leaky.Seen"], leaks.Order(StringComparer.Ordinal));
    }

    static class Leaky
    {
        public static int Count = 1;
        public static readonly List<int> Seen = [Count];
        public static event Action Changed = () => Seen.Clear();
        public static readonly string[] Names = ["fixed"];
        public static readonly PerRun<List<int>> Own = new(() => []);
        public static void Raise() => Changed();
    }

    static IEnumerable<string> Leaks(Assembly assembly) =>
        from type in assembly.GetTypes()
        where !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.IsDefined(typeof(GeneratedCodeAttribute))
        where !Shared.Contains(type)
        from member in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !member.IsLiteral && !member.IsDefined(typeof(ThreadStaticAttribute)) && !(member.IsInitOnly && IsFixed(member.FieldType, []))
        select $"{type.Name}.{member.Name}";

    /// <summary>Whether objects of this type count as read-only. This is also true for an array of read-only elements.</summary>
    static bool IsFixed(Type type, HashSet<Type> seen)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string) || !seen.Add(type)) return true;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PerRun<>)) return true;
        if (type.IsAssignableTo(typeof(Delegate)) || type.IsAssignableTo(typeof(MemberInfo)) || type == typeof(Assembly)) return true;
        if (Shared.Any(type.IsAssignableTo)) return true;
        if (type.IsArray) return IsFixed(type.GetElementType()!, seen);
        if (type.IsAssignableTo(typeof(IEnumerable))) return type.Name.StartsWith("Frozen", StringComparison.Ordinal);
        return type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .All(member => (member.IsInitOnly || type.IsValueType || IsParameter(member)) && IsFixed(member.FieldType, seen));
    }

    /// <summary>
    /// Whether the field holds a parameter of a primary constructor. It counts as read-only, although C# would allow changes.
    /// </summary>
    static bool IsParameter(FieldInfo member) => member.Name.EndsWith(">P", StringComparison.Ordinal);
}
