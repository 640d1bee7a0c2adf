/*
 * Feeds the name and IL bytes of each method into one running SHA-256 hash, module by module, so
 * the print also depends on the order of modules and methods.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Security.Cryptography;
using System.Text;

namespace Torvik.Multiplayer;

/// <summary>Tells whether two programs do the same, wherever and for whatever machine each was built.</summary>
internal static class ModulePrint
{
    public static string Of(params ReadOnlySpan<Module> modules)
    {
        using var print = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var module in modules)
            Add(module, print);
        // The first 8 of the 32 hash bytes give 16 hex digits.
        return Convert.ToHexString(print.GetHashAndReset().AsSpan(0, 8));
    }

    private static void Add(Module module, IncrementalHash print)
    {
        // Reads the module from disk, so it must have been loaded from a file; disposing the
        // reader closes the stream.
        using var file = new PEReader(File.OpenRead(module.FullyQualifiedName));
        var code = file.GetMetadataReader();
        foreach (var handle in code.MethodDefinitions)
        {
            var method = code.GetMethodDefinition(handle);
            print.AppendData(Encoding.UTF8.GetBytes(code.GetString(method.Name)));
            // Abstract methods have address 0 and no body, so only their names count.
            if (method.RelativeVirtualAddress > 0)
                print.AppendData(file.GetMethodBody(method.RelativeVirtualAddress).GetILBytes()!);
        }
    }
}
