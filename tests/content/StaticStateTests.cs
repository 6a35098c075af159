using System.CodeDom.Compiler;
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Tests;

/// <summary>A static variable would carry what happened in one game into the next. Such things belong on the run: see PerRun.</summary>
public class StaticStateTests
{
    /// <summary>Read from files that never change, part of the one window of a process, or closed by the system itself.</summary>
    static readonly Type[] Shared =
    [
        typeof(Atlas), typeof(FontFace), typeof(Language), typeof(Texture), typeof(Material), typeof(Gl), typeof(GameWindow),
        typeof(CultureInfo), typeof(JsonSerializerOptions),
    ];

    /// <summary>What was found out about types, assemblies and files: the same in every run.</summary>
    static readonly string[] Findings = ["HookTable.Known", "Assets.Fields", "SoundFile.Known", "PerRunIndices._last", "SavedTypes.Marked"];

    [Fact]
    public void No_static_carries_state_from_run_to_run()
    {
        Assembly[] assemblies = [typeof(Run).Assembly, typeof(AGame).Assembly, typeof(UnitorGame).Assembly, GameStart.Assembly];
        string leaks = string.Join(Environment.NewLine, assemblies.SelectMany(Leaks).Except(Findings));
        Assert.True(leaks == "", leaks);
    }

    [Fact]
    public void A_leak_is_found()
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
        public static void Tell() => Changed();
    }

    static IEnumerable<string> Leaks(Assembly assembly) =>
        from type in assembly.GetTypes()
        where !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.IsDefined(typeof(GeneratedCodeAttribute))
        where !Shared.Contains(type)
        from member in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !member.IsLiteral && !member.IsDefined(typeof(ThreadStaticAttribute)) && !(member.IsInitOnly && IsFixed(member.FieldType, []))
        select $"{type.Name}.{member.Name}";

    /// <summary>Whether nothing in an object of the type can change.</summary>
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

    /// <summary>Of a constructor. The language could write to it, and nobody here does.</summary>
    static bool IsParameter(FieldInfo member) => member.Name.EndsWith(">P", StringComparison.Ordinal);
}
