/*
 * Turns methods that carry the attribute into C# source text for remote calls. Of picks the usable
 * methods of a type, and FindMisuse tells what is wrong with one. From each RemoteCall, Write
 * makes the public method that sends the call and may also run the body on the spot, while
 * WriteCase makes the switch branch that runs the body on receipt. Both must get the same number
 * for the same call, and both go through ArgumentsOf, so values are read in the order in which
 * they were written.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>One method marked [Rpc]: the body that runs where the call is meant to go.</summary>
internal sealed class RemoteCall(IMethodSymbol body)
{
    private const string Attribute = "Engine.RpcAttribute";
    private const string Runner = "Engine.NetworkRunner";

    /// <summary>True if it belongs to no object.</summary>
    public bool IsStatic => body.IsStatic;

    /// <summary>
    /// Misused methods are left out, so Write may count on what FindMisuse checks. GetMembers gives
    /// only the type's own methods, not inherited ones.
    /// </summary>
    public static IEnumerable<RemoteCall> Of(INamedTypeSymbol type) =>
        from method in type.GetMembers().OfType<IMethodSymbol>()
        where Symbols.AttributeOf(method, Attribute) != null && FindMisuse(method) == null
        select new RemoteCall(method);

    /// <summary>
    /// Returns the first misuse found, worded as the rest of a sentence about the method, or null
    /// if there is none.
    /// </summary>
    public static string? FindMisuse(IMethodSymbol method)
    {
        if (!method.IsStatic && !Symbols.IsNetworkBehaviour(method.ContainingType))
            return "is a remote call, but its class is no NetworkBehaviour.";
        if (method.IsStatic && Symbols.WithContainers(method.ContainingType).Exists(type => type.IsGenericType))
            return "is a static remote call: its class can't have type parameters.";
        // Without parameters the left side is null, which also differs from the runner's name. So
        // Write can take parameter 0 of a static body.
        if (method.IsStatic && method.Parameters.FirstOrDefault()?.Type.ToDisplayString() != Runner)
            return "is a static remote call: its first parameter says in which match, as a NetworkRunner.";
        if (method.DeclaredAccessibility != Accessibility.Private || method.IsGenericMethod)
            return "is the body of a remote call: make it private, so that everybody goes through the call itself.";
        if (!method.ReturnsVoid || method.IsAsync)
            return "is a remote call: nobody can wait for it, so it must return void.";

        // The runner of a static call isn't tested, because it isn't sent. By-reference parameters
        // are refused whatever their type.
        var wrong = ArgumentsOf(method)
            .FirstOrDefault(parameter => parameter.RefKind != RefKind.None || !NetworkedType.CanTravel(parameter.Type));
        return wrong == null ? null : $"has the parameter {wrong.Name}, whose type can't travel in a remote call.";
    }

    /// <param name="number">Counts the calls of the class and those above it; static ones are counted apart.</param>
    public string Write(int number)
    {
        var parameters = body.Parameters.Select(parameter => $"{Symbols.NameOf(parameter.Type)} {parameter.Name}");
        var arguments = body.Parameters.Select(parameter => parameter.Name);
        var match = IsStatic ? body.Parameters[0].Name : "";
        // In the written code, null from Begin means that nothing is sent. Whether the body runs
        // here is asked separately, so it can run without a send.
        var begin = IsStatic
            ? $"global::Engine.StaticCalls.Begin({match}, typeof({Symbols.NameOf(body.ContainingType)}), {number}, {Rule})"
            : $"BeginCall({number}, {Rule}, \"{body.Name}\")";
        var runsHere = IsStatic ? $"global::Engine.StaticCalls.RunsHere({match}, {Rule})" : $"RunsHere({Rule})";
        // WriteArgument's lines bring their own indent and line end, so call.Send() stands right
        // behind them and also comes out well without arguments. A body Fire(int damage) becomes
        // public void RPC_Fire(int damage).
        return $$"""
                public {{(IsStatic ? "static " : "")}}void {{PublicName}}({{string.Join(", ", parameters)}})
                {
                    if ({{begin}} is { } call)
                    {
            {{string.Concat(ArgumentsOf(body).Select(WriteArgument))}}            call.Send();
                    }
                    if ({{runsHere}})
                        {{body.Name}}({{string.Join(", ", arguments)}});
                }

            """;
    }

    /// <summary>The case that runs the body for other games.</summary>
    public string WriteCase(int number)
    {
        // The code around the switch must declare sender and arguments, and match for static
        // calls. The match goes first into the body, as it isn't among the sent values.
        var obeys = IsStatic ? $"global::Engine.StaticCalls.Obeys(match, sender, {Rule})" : $"Obeys(sender, {Rule})";
        var arguments = (IsStatic ? ["match"] : Enumerable.Empty<string>()).Concat(
            ArgumentsOf(body).Select(ReadArgument)
        );
        return $"""
                        case {number}:
                            if ({obeys})
                                {body.Name}({string.Join(", ", arguments)});
                            break;

            """;
    }

    /// <summary>The parameters that are sent.</summary>
    private static IEnumerable<IParameterSymbol> ArgumentsOf(IMethodSymbol body) =>
        body.Parameters.Skip(body.IsStatic ? 1 : 0);

    private string Rule
    {
        get
        {
            // Attribute data holds an enum value as its bare number, hence the casts: 1 and 2 give
            // "(global::Engine.From)1, (global::Engine.To)2".
            var arguments = Symbols.AttributeOf(body, Attribute)!.ConstructorArguments;
            return $"(global::Engine.From){arguments[0].Value}, (global::Engine.To){arguments[1].Value}";
        }
    }

    /// <summary>
    /// Must mirror ReadArgument: an enum travels as int and is cast back there, and a type without
    /// a NetworkedType pairs PutStruct with ReadStruct.
    /// </summary>
    private static string WriteArgument(IParameterSymbol parameter)
    {
        var isEnum = parameter.Type.TypeKind == TypeKind.Enum;
        var put = NetworkedType.Of(parameter.Type) == null ? "PutStruct" : "Put";
        return $"                call.{put}({(isEnum ? "(int)" : "")}{parameter.Name});\n";
    }

    private static string ReadArgument(IParameterSymbol parameter)
    {
        var name = Symbols.NameOf(parameter.Type);
        if (NetworkedType.Of(parameter.Type) is not { } known)
            return $"arguments.ReadStruct<{name}>()";
        return $"{(parameter.Type.TypeKind == TypeKind.Enum ? $"({name})" : "")}arguments.Read{known.Name}()";
    }

    private string PublicName
    {
        get
        {
            // A Name set to null doesn't match the pattern, so the prefixed name is used then too.
            foreach (var argument in Symbols.AttributeOf(body, Attribute)!.NamedArguments)
            {
                if (argument is { Key: "Name", Value.Value: string name })
                    return name;
            }
            return $"RPC_{body.Name}";
        }
    }
}
