/*
 * Turns the IL of a method into a list of instructions, each with the member that it names. Of
 * walks the bytes: it looks up the opcode, lets MemberAt resolve the token behind it, and skips as
 * many bytes as SizeOfOperand says. A wrong size would make the next operand byte be read as an
 * opcode.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Torvik.Content.Rules.Tests;

/// <summary>One compiled instruction.</summary>
/// <param name="Member">The method, field or type that the instruction names, if any.</param>
internal readonly record struct Instruction(OpCode Code, MemberInfo? Member)
{
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    public bool IsCall => Code == OpCodes.Call || Code == OpCodes.Callvirt;

    public static List<Instruction> Of(MethodBase method)
    {
        var found = new List<Instruction>();
        // A method without a body, such as an abstract one, gives an empty list.
        byte[] bytes = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < bytes.Length; )
        {
            // Opcodes of two bytes begin with 0xFE. The cast makes them negative like
            // OpCode.Value: FE 01 becomes -511.
            var code = Codes[bytes[at] == 0xFE ? (short)(0xFE00 | bytes[at + 1]) : bytes[at]];
            at += code.Size;
            found.Add(new Instruction(code, MemberAt(method, code, bytes, at)));
            at += SizeOfOperand(code, bytes, at);
        }
        return found;
    }

    private static MemberInfo? MemberAt(MethodBase method, OpCode code, byte[] bytes, int at)
    {
        if (
            code.OperandType
            is not (
                OperandType.InlineMethod
                or OperandType.InlineField
                or OperandType.InlineType
                or OperandType.InlineTok
            )
        )
            return null;
        // Tokens inside generic code can refer to type parameters, which can only be resolved with
        // these arguments.
        var typeArguments = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        return method.Module.ResolveMember(BitConverter.ToInt32(bytes, at), typeArguments, methodArguments);
    }

    /// <summary>
    /// A switch holds a count and then four bytes for each target, so three targets take 16 bytes.
    /// </summary>
    private static int SizeOfOperand(OpCode code, byte[] bytes, int at) =>
        code.OperandType switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(bytes, at),
            _ => 4,
        };
}
