using System.Reflection;
using System.Reflection.Emit;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>Finds out of the game's program which texts it names by number, and how many values it fills in.</summary>
static class TextCalls
{
    static readonly Dictionary<short, OpCode> codes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);
    const BindingFlags everything = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>The class, the text and the count of values of each call; no text where its number is worked out only while the game runs.</summary>
    public static readonly Lazy<(string Place, uint? Text, int Values)[]> All = new(() =>
    [
        .. from type in typeof(CGameRoot).Assembly.GetTypes()
           from method in type.GetMethods(everything).Cast<MethodBase>().Concat(type.GetConstructors(everything))
           where method.GetMethodBody() != null
           from call in Calls(method)
           select (type.FullName!.Split('+')[0].Split('.')[^1], (uint?)call.Text, call.Values)
    ]);

    /// <summary>
    /// Texts are named as "@901", or as the first argument of something that calls it yybID. With values a call looks so: the number of the text,
    /// the count of the values, a new array, its filling, the call. Without any the number comes right before the call.
    /// </summary>
    static IEnumerable<(int? Text, int Values)> Calls(MethodBase method)
    {
        var arrays = new Stack<(int? Text, int Values)>();
        int? before = null, last = null;                   // the constants of the last two instructions
        foreach (var (code, operand) in Instructions(method.GetMethodBody()!.GetILAsByteArray()!))
        {
            if (code == OpCodes.Ldstr && method.Module.ResolveString(operand) is ['@', .. var number] && int.TryParse(number, out int text))
                yield return (text, 0);
            if (code == OpCodes.Newarr) arrays.Push((before, last ?? 0));
            if (code.OperandType == OperandType.InlineMethod && Called(method, operand) is { } called)
            {
                bool filled = called.GetParameters() is [.., { } end] && end.ParameterType == typeof(object[]);
                var array = filled && arrays.Count > 0 ? arrays.Pop() : default;
                if (called.GetParameters() is [{ Name: "yybID" }, ..]) yield return filled ? array : (last, 0);
            }
            (before, last) = (last, Constant(code, operand));
        }
    }

    static MethodBase? Called(MethodBase from, int token)
    {
        var generics = from.DeclaringType!.IsGenericType ? from.DeclaringType.GetGenericArguments() : null;
        return from.Module.ResolveMethod(token, generics, from.IsGenericMethod ? from.GetGenericArguments() : null);
    }

    static int? Constant(OpCode code, int operand) =>
        code == OpCodes.Ldc_I4 || code == OpCodes.Ldc_I4_S ? operand
        : code.Value >= OpCodes.Ldc_I4_0.Value && code.Value <= OpCodes.Ldc_I4_8.Value ? code.Value - OpCodes.Ldc_I4_0.Value : null;

    static IEnumerable<(OpCode Code, int Operand)> Instructions(byte[] program)
    {
        for (int i = 0; i < program.Length;)
        {
            var code = codes[program[i] == 0xfe ? (short)(0xfe00 | program[++i]) : program[i]];
            i++;
            int size = code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(program, i),
                _ => 4
            };
            yield return (code, size switch { 1 => (sbyte)program[i], 4 => BitConverter.ToInt32(program, i), _ => 0 });
            i += size;
        }
    }
}
