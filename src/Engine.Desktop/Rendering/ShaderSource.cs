using System.Text;

namespace Engine.Desktop;

/// <summary>Reads the shader files that are built into this assembly.</summary>
internal static class ShaderSource
{
    private const string Include = "#include ";

    /// <param name="defines">Names that switch parts of the file on, some with a value: "SHADOW", "LIGHTS 4".</param>
    public static string Read(string file, IEnumerable<string> defines)
    {
        var text = new StringBuilder("#version 330\n");
        foreach (var define in defines)
            text.Append("#define ").Append(define).Append('\n');
        Append(text, file);
        return text.ToString();
    }

    private static void Append(StringBuilder text, string file)
    {
        using var stream =
            typeof(ShaderSource).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"There is no shader file {file}.");
        using var reader = new StreamReader(stream);
        while (reader.ReadLine() is { } line)
        {
            if (line.StartsWith(Include))
                Append(text, line[Include.Length..].Trim());
            else
                text.Append(line).Append('\n');
        }
    }
}
