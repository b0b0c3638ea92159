return Desktop.GameProgram.Run(args);
